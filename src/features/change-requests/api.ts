import { path, wHttp } from '../../core/http'
import type { Codes } from '../../ui/form/ConfirmByCode.vue'

export const changeRequestApi = {
  verifyChangeRequest: (id: number, codes: Codes) =>
    wHttp.post_auth(path`/api/v1/auth/settings/verification/${id}/verify`, codes),
  resendVerificationSMS: (id: number) => wHttp.post_auth(path`/api/v1/auth/settings/verification/${id}/send/sms`, {}),
}

/** The response to a change that must be confirmed. */
export interface ChangeRequest {
  id: number
  check_verification_code_sms: boolean
  check_verification_code_email: boolean
}
