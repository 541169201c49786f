import { ensure, getData, path, wHttp } from '../../core/http'
import { language } from '../../core/texts'
import { useUserStore } from '../../session/user'
import type {
  Beneficiary,
  HealthRequest,
  InsuranceDocuments,
  InsuranceInfo,
  InsurancePackageInfo,
  InsurancePackagePrices,
  InsurancePaymentInfo,
  NextPaymentPeriod,
  PackageRequest,
} from './records'

const base = '/api/v1/auth/insurance'
/** While somebody else's accounts are viewed, it is their insurance that is read. */
function ofViewed(url: string) {
  const host = useUserStore().impersonatedUserInfo?.host?.id
  return host ? url + path`?client_id=${host}` : url
}
async function send(url: string, body: object) {
  const reply = await wHttp.post_auth<{ data: InsuranceInfo }>(base + url, body)
  ensure(reply?.data)
  return reply
}
const confirm = (url: string) => (code: string) => send(url, { verification: { code } })
const resend = (url: string) => () => wHttp.post_auth(base + url, {})

export const insuranceApi = {
  /** The service answers with a text or with null for clients without insurance. */
  async getInsurancePackage() {
    const { data } = await wHttp.get_auth<{ data?: InsuranceInfo | 'Insurance not found' | null }>(ofViewed(base))
    ensure(data !== undefined)
    return data ?? 'Insurance not found'
  },
  getPackagesBaseInfo: () => wHttp.get_auth<InsurancePackagePrices>(`${base}/packages`),
  getPackageDetail: (key: string) => wHttp.get_auth<InsurancePackageInfo>(ofViewed(base + path`/packages/${key}`)),
  getPaymentData: () => getData<InsurancePaymentInfo>(ofViewed(`${base}/payment`)),
  getNextPaymentPeriod: () => wHttp.get_auth<NextPaymentPeriod>(ofViewed(`${base}/payment-period/next`)),
}

/** What is read before one signs. */
export const documentsApi = {
  /** The insurer's documents or ours, which are written in Slovak and English. */
  getStaticDocs: (whose: 'partner' | 'kelvo') =>
    wHttp.get_auth<InsuranceDocuments>(`${base}/docs/static/${whose}`, {
      headers: { Authorization: `Bearer ${useUserStore().JWT}` },
      params: { locale: language() === 'sk' ? 'sk' : 'en' },
    }),
  /** A PDF. */
  getConfirmationOfInclusionInInsurance: () => wHttp.get_auth<string>(`${base}/docs/dynamic/confirmation.pdf/base64`),
}

/** The steps of a purchase. Each answers with the insurance as it is then. */
export const purchaseApi = {
  selectInsurancePackage: (body: PackageRequest) => send('/registration/step-1', body),
  /** Nothing is asked for the smallest package: `{}`. */
  postHealthQuestionnaire: (body: HealthRequest | Record<string, never>) => send('/registration/step-2', body),
  postBeneficiaries: (beneficiaries: Beneficiary[]) => send('/registration/step-3', { beneficiaries }),
  confirmInsurancePolicy: () => send('/registration/step-4', { agreement: 1 }),
  /** The code comes by SMS. */
  signInsuranceContract: () => send('/registration/step-5', { signature: 1 }),
  confirmInsuranceSMSCode: confirm('/registration/step-6'),
  resendSMSCode: resend('/registration/step-6/resend'),
}

/** What changes an insurance that runs. It holds only after the code that comes by SMS. */
export const changeApi = {
  changeInsurancePackage: (body: PackageRequest | HealthRequest) => send('/change/coverage', body),
  editBeneficiaries: (beneficiaries: Beneficiary[]) => send('/change/beneficiaries', { beneficiaries }),
  cancelInsurance: () => wHttp.post_auth(`${base}/cancel`, { consents: { remove: 1 } }),
  confirmChangeBeneficiariesSMSCode: confirm('/change/verification/verify'),
  resendChangeBeneficiariesSMSCode: resend('/change/verification/resend'),
}
