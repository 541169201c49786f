import type { Routes } from '../routes.ts'
import { client } from './client.ts'
import { notifications } from './notifications.ts'
import { session } from './session.ts'

/** Everything that the investment service answers, one file for each thing a client does. */
export const investment: Routes = { ...session, ...client, ...notifications }
