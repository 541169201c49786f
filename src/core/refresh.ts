import type { InternalAxiosRequestConfig } from 'axios'
import { http, type HttpFailure } from './http'
import { wLogger, withoutQuery } from './log'

const HOLD = 500

/**
 * Gets a new session token when a call is answered with 401 and sends the call again. One refresh serves every call
 * that fails while it runs, and those that come back refused after it: a second one would end the token just won.
 */
class RefreshExpired {
  /** `fnRefreshToken` resolves with the new value of the header `keyToken`; `currentToken` is the one held now. */
  config!: { keyToken: string; fnRefreshToken: () => Promise<string>; currentToken: () => string }
  isRefreshing = false
  refreshHook!: Promise<string>

  init(config: RefreshExpired['config']) {
    this.config = config
    http.interceptors.request.use((request) => this._postponeRequest_WhileTokenRefreshing(request))
    http.interceptors.response.use(undefined, (failure) => this._triggerRefresh_IfUnauthorised(failure))
  }

  /** A request that starts during a refresh waits a moment and takes the token that is held then. */
  async _postponeRequest_WhileTokenRefreshing(request: InternalAxiosRequestConfig) {
    const { keyToken, currentToken } = this.config
    if (!this.isRefreshing || request.skipAuthRefresh || !request.headers.has(keyToken)) return request
    await new Promise((go) => setTimeout(go, HOLD))
    request.headers.set(keyToken, `Bearer ${currentToken()}`)
    return request
  }

  async _triggerRefresh_IfUnauthorised(failure: HttpFailure) {
    const { response, config: request } = failure
    if (response?.status !== 401 || !request || request.skipAuthRefresh) throw failure
    const name = '_triggerRefresh_IfUnauthorised'
    const message = `${withoutQuery(request.url)} - ${response.data?.error}`
    wLogger.error(message, 'response', { status: 401 })
    const { keyToken, currentToken } = this.config
    const held = currentToken() && `Bearer ${currentToken()}`
    const carried = request.headers.get(keyToken)
    const isOutdated = !this.isRefreshing && held && carried && carried !== held
    if (!this.isRefreshing && !isOutdated) this.refreshHook = this.refresh(name)
    try {
      request.headers.set(keyToken, isOutdated ? held : await this.refreshHook)
      const reply = await http.request({ ...request, skipAuthRefresh: !isOutdated })
      wLogger.info(`${name} - stalled request success`)
      return reply
    } catch (second) {
      wLogger.info(`${name} - stalled request error`)
      throw second
    }
  }

  private async refresh(name: string) {
    this.isRefreshing = true
    try {
      const header = await this.config.fnRefreshToken()
      wLogger.info(`${name} - START IN .then => isRefreshing = true`)
      return header
    } catch (failure) {
      wLogger.info(`${name} - START IN .catch => isRefreshing = true`)
      throw failure
    } finally {
      wLogger.info(`${name} - START IN .finally => isRefreshing = true`)
      this.isRefreshing = false
      wLogger.info(`${name} - END IN .finally => isRefreshing = false`)
    }
  }
}

export const refreshExpired = new RefreshExpired()
