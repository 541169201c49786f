import type { ClientDocument } from '../../src/features/profile/records.ts'
import { dayOf, dotted } from '../days.ts'
import { pdf } from '../files/pdf.ts'
import { fullName, type Person } from '../people.ts'
import { refuse, type Routes } from '../routes.ts'
import { now } from '../world.ts'

const types = ['statements', 'tax-docs', 'others', 'invoices']

const documentsOf = ({ documents }: Person, type: string): ClientDocument[] =>
  (documents[type] ?? []).map((title, i) => ({ hash: `${type}-${i + 1}`, title }))

export const documents: Routes = {
  'A GET /api/v1/auth/client/documents/{type}': ({ person, params }) =>
    types.includes(params.type!) ? documentsOf(person, params.type!) : refuse(404, 'Neznámy druh dokumentov.'),
  'A GET /api/v1/auth/client/documents/{hash}/base64': ({ world, person, params }) => {
    const document =
      types.flatMap((type) => documentsOf(person, type)).find(({ hash }) => hash === params.hash) ??
      refuse(404, 'Dokument sa nenašiel.')
    return pdf([document.title, fullName(person), dotted(dayOf(now(world)))]).toString('base64')
  },
}
