import { ensure } from '../../core/http'
import { documentsApi } from './api'
import type { InsuranceDocuments } from './records'

const onTheWeb = (titles: InsuranceDocuments) =>
  Object.entries(titles).map(([address, title]) => ({ slug: address, title, downloadLink: address }))

/** The form that reports a claim is of no use before there is an insurance. */
export async function insurersDocuments() {
  const titles = await documentsApi.getStaticDocs('partner')
  ensure(titles)
  return onTheWeb(titles).filter(({ title }) => title !== 'Oznámenie poistnej udalosti')
}

export async function contractDocuments() {
  const titles = await documentsApi.getStaticDocs('kelvo')
  const base64Link = await documentsApi.getConfirmationOfInclusionInInsurance()
  ensure(titles && base64Link)
  const confirmation = { slug: 'confirmation', title: 'insurance_contracts_inclusion_in_insurance', base64Link }
  return [confirmation, ...onTheWeb(titles)]
}
