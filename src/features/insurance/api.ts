import { getData, path, wHttp } from '../../core/http'
import type { InsuranceInfo, InsurancePackageInfo } from './records'

export const insuranceApi = {
  /** `client`: the host whose accounts are viewed. Somebody without insurance gets a text. */
  getInsurancePackage: (client?: number) =>
    getData<InsuranceInfo | 'Insurance not found'>(
      client ? path`/api/v1/auth/insurance?client_id=${client}` : '/api/v1/auth/insurance',
    ),
  getPackageDetail: (key: string) => wHttp.get_auth<InsurancePackageInfo>(path`/api/v1/auth/insurance/packages/${key}`),
}
