import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { openPdf } from '../../core/pdf'
import ADocumentsList, { type ContractDocument } from './ADocumentsList.vue'

vi.mock('../../core/pdf', () => ({ openPdf: vi.fn(async () => {}) }))
vi.mock('../loading/loader', () => ({ loader: { startLoading: vi.fn(), clearLoading: vi.fn() } }))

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
  ['somebody who has a contract', general, {}, ['price-list-of-services']],
  ['a new client', general, { isNewUser: true }, ['contract', 'price-list-of-services']],
  ['the pension product', pepp, { isPepp: true }, ['contract-pepp', 'pepp-kid', 'investment-strategy-pepp']],
])('shows %s the right documents in order', (_, slugs, props, shown) => {
  const documents = mount(ADocumentsList, { props: { documentsData: list(slugs), ...props } })
  expect(documents.findAll('button').map((row) => row.text().slice(1))).toEqual(shown)
})

it('opens the document that was tapped last as soon as it comes, once', async () => {
  const slugs = ['contract', 'price-list-of-services']
  const documents = mount(ADocumentsList, { props: { documentsData: list(slugs), isNewUser: true } })
  for (const row of documents.findAll('button')) await row.trigger('click')
  expect(documents.emitted('loadDocuments')).toHaveLength(2)
  expect(openPdf).not.toHaveBeenCalled()
  await documents.setProps({ documentsData: list(slugs, 'JVBERi0=') })
  await documents.setProps({ documentsData: list(slugs, 'JVBERi0=') })
  expect(vi.mocked(openPdf).mock.calls).toEqual([['#price-list-of-services', 'JVBERi0=']])
})
