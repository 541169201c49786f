// @vitest-environment jsdom
import { mount, type VueWrapper } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { openPdf } from '../pdf'
import ADocumentsList, { type ContractDocument } from './ADocumentsList.vue'

vi.mock('../pdf', () => ({ openPdf: vi.fn(async () => {}) }))

const list = (slugs: string[], pdf?: string) =>
  slugs.map((slug, id): ContractDocument => ({
    id,
    slug,
    title: `#${slug}` as ContractDocument['title'],
    base64Link: pdf,
  }))

const general = ['contract', 'price-list-of-services', 'contract-pepp']
const pepp = ['investment-strategy-pepp', 'confirmation', 'pepp-kid', 'contract-pepp']
it.each([
  ['a client with a contract', general, {}, ['price-list-of-services']],
  ['a new client', general, { isNewUser: true }, ['contract', 'price-list-of-services']],
  ['the pension product', pepp, { isPepp: true }, ['contract-pepp', 'pepp-kid', 'investment-strategy-pepp']],
])('shows the right documents for %s, in the right order', (_, slugs, props, shown) => {
  const documents = mount(ADocumentsList, { props: { documentsData: list(slugs), loadDocuments: vi.fn(), ...props } })
  expect(documents.findAll('button').map((row) => row.text().slice(1))).toEqual(shown)
})

it('opens a document that was tapped before it had loaded', async () => {
  const slugs = ['contract', 'price-list-of-services']
  const loadDocuments = (): Promise<void> => documents.setProps({ documentsData: list(slugs, 'JVBERi0=') })
  const documents: VueWrapper<any> = mount(ADocumentsList, {
    props: { documentsData: list(slugs), loadDocuments, isNewUser: true },
  })
  await documents.findAll('button')[1]!.trigger('click')
  await expect.poll(() => openPdf).toHaveBeenCalledExactlyOnceWith('#price-list-of-services', 'JVBERi0=')
})
