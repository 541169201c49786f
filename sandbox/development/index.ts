import type { Routes } from '../routes.ts'
import { bank } from './bank.ts'
import { files } from './files.ts'
import { people } from './people.ts'
import { switches } from './switches.ts'

/** The addresses below /_sandbox/. */
export const development: Routes = { ...switches, ...people, ...bank, ...files }
