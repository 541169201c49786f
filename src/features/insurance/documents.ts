import { ensure } from '../../core/http'
import { language, type TextKey } from '../../core/texts'
import { documentsApi } from './api'
import type { InsuranceDocuments } from './records'

function onTheWeb(titles: InsuranceDocuments) {
  const documents = Object.entries(titles).map(([address, title]) => ({
    slug: address,
    title: { text: title },
    downloadLink: address,
  }))
  ensure(documents.length)
  return documents
}

/** Leaves out the form to report a claim, because it is useless without an insurance. */
export const insurersDocuments = () => ({
  queryKey: ['insurersDocuments', language()],
  async queryFn() {
    const documents = onTheWeb(await documentsApi.getStaticDocs('partner'))
    return documents.filter(({ title }) => title.text !== 'Oznámenie poistnej udalosti')
  },
})

/** The confirmation contains what the client has just chosen, so each visit waits for the newest one. */
export const contractDocuments = () => ({
  queryKey: ['insuranceContract', language()],
  async queryFn() {
    const [titles, base64Link] = await Promise.all([
      documentsApi.getStaticDocs('kelvo'),
      documentsApi.getConfirmationOfInclusionInInsurance(),
    ])
    ensure(base64Link)
    const title: TextKey = 'insurance_contracts_inclusion_in_insurance'
    return [{ slug: 'confirmation', title, base64Link }, ...onTheWeb(titles)]
  },
  isForForm: true,
})
