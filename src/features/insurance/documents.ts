import { ensure } from '../../core/http'
import type { TextKey } from '../../core/texts'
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
export async function insurersDocuments() {
  const documents = onTheWeb(await documentsApi.getStaticDocs('partner'))
  return documents.filter(({ title }) => title.text !== 'Oznámenie poistnej udalosti')
}

export async function contractDocuments() {
  const titles = await documentsApi.getStaticDocs('kelvo')
  const base64Link = await documentsApi.getConfirmationOfInclusionInInsurance()
  ensure(base64Link)
  const title: TextKey = 'insurance_contracts_inclusion_in_insurance'
  return [{ slug: 'confirmation', title, base64Link }, ...onTheWeb(titles)]
}
