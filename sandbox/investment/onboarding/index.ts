import type { Routes } from '../../routes.ts'
import { analyse } from './analyse.ts'
import { payment } from './payment.ts'
import { profile } from './profile.ts'
import { start } from './start.ts'

/** The way to a first or a further account, one file for each step. */
export const onboarding: Routes = { ...start, ...analyse, ...profile, ...payment }
