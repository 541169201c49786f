import { t, type TextKey } from '../../../core/texts'
import type { ContractDocument } from '../../../ui/lists/ADocumentsList.vue'

const CONTRACT_DOCUMENTS = [
  ['contract', 'Zmluva o riadení portfólia'],
  ['investment-strategy', 'Investičná stratégia'],
  ['general-terms-and-conditions', 'Všeobecne obchodné podmienky'],
  ['price-list-of-services', 'Cenník služieb'],
  ['information-on-financial-instruments-and-risks', 'Informácie o finančných nástrojoch a rizikách'],
  ['investment-strategy-pepp', 'Investičná stratégia PEPP'],
  ['contract-pepp', 'Zmluva o riadení portfólia PEPP'],
  ['pepp-kid', 'Dokument s kľúčovými informáciami'],
  ['general-terms-and-conditions-pepp', 'Všeobecne obchodné podmienky PEPP'],
  ['price-list-of-services-pepp', 'Cenník služieb PEPP'],
] as const satisfies [slug: string, title: TextKey][]

/** Documents that are the same for all clients. Their addresses are in the catalogs. */
const published = [
  'general-terms-and-conditions',
  'price-list-of-services',
  'information-on-financial-instruments-and-risks',
  'general-terms-and-conditions-pepp',
  'price-list-of-services-pepp',
] as const satisfies TextKey[]

/** The names of the documents that the server creates for each client. */
export type CreatedDocument = Exclude<(typeof CONTRACT_DOCUMENTS)[number][0], (typeof published)[number]>

/** `pdfs`: the documents that the server has created for this client. */
export const contractDocuments = (pdfs: Record<string, string | undefined>): ContractDocument[] =>
  CONTRACT_DOCUMENTS.map(([slug, title], i) => {
    const key = published.find((name) => name === slug)
    return { id: i + 1, slug, title, ...(key ? { downloadLink: t(key) } : { base64Link: pdfs[slug] }) }
  })
