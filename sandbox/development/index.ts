import type { Routes } from '../routes.ts'
import { bank } from './bank.ts'
import { files } from './files.ts'
import { people } from './people.ts'
import { switches } from './switches.ts'

/** Everything below /_sandbox/, for development and tests. */
export const development: Routes = { ...switches, ...people, ...bank, ...files }
