import { wHttp } from '../../core/http'
import type { Language } from '../../core/texts'

export const menuApi = {
  /** Ends the session on the server. */
  invalidateUserToken: () => wHttp.post_auth('/api/v1/auth/invalidate', {}),
  changeUserLocale: (locale: Language) => wHttp.post_auth('/api/v1/auth/settings/preferences', { locale }),
}
