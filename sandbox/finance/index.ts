import type { Routes } from '../routes.ts'

/** Everything that the personal-finance service answers. */
export const finance: Routes = {}
