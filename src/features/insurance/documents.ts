import { ensure } from '../../core/http'
import { documentsApi } from './api'
import type { InsuranceDocuments } from './records'

function onTheWeb(titles: InsuranceDocuments) {
  const documents = Object.entries(titles).map(([address, title]) => ({ slug: address, title, downloadLink: address }))
  ensure(documents.length)
  return documents
}

/** The form that reports a claim is of no use before there is an insurance. */
export async function insurersDocuments() {
  const documents = onTheWeb(await documentsApi.getStaticDocs('partner'))
  return documents.filter(({ title }) => title !== 'Oznámenie poistnej udalosti')
}

export async function contractDocuments() {
  const titles = await documentsApi.getStaticDocs('kelvo')
  const base64Link = await documentsApi.getConfirmationOfInclusionInInsurance()
  ensure(base64Link)
  const confirmation = { slug: 'confirmation', title: 'insurance_contracts_inclusion_in_insurance', base64Link }
  return [confirmation, ...onTheWeb(titles)]
}
