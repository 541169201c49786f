import type { InternalAxiosRequestConfig } from 'axios'
import { http, type HttpFailure } from './http'
import { wLogger, withoutParams } from './log'
import { wait } from './wait'

/**
 * Refreshes the session token after a response with status 401, and sends the request again. All requests that used the
 * old token share one refresh: a second one would make the new token invalid.
 */
class RefreshExpired {
  /**
   * `fnRefreshToken` resolves with the new value of the header `keyToken`; `currentToken` returns the current token.
   */
  config!: { keyToken: string; fnRefreshToken: () => Promise<string>; currentToken: () => string }
  isRefreshing = false
  refreshHook!: Promise<string>

  init(config: RefreshExpired['config']) {
    this.config = config
    http.interceptors.request.use((request) => this._postponeRequest_WhileTokenRefreshing(request))
    http.interceptors.response.use(undefined, (failure) => this._triggerRefresh_IfUnauthorised(failure))
  }

  /** A request that starts during a refresh waits for a moment and uses the token that is current then. */
  async _postponeRequest_WhileTokenRefreshing(request: InternalAxiosRequestConfig) {
    const { keyToken, currentToken } = this.config
    if (!this.isRefreshing || request.skipAuthRefresh || !request.headers.has(keyToken)) return request
    await wait(500)
    request.headers.set(keyToken, `Bearer ${currentToken()}`)
    return request
  }

  async _triggerRefresh_IfUnauthorised(failure: HttpFailure) {
    const { response, config: request } = failure
    if (response?.status !== 401 || !request || request.skipAuthRefresh) throw failure
    const name = '_triggerRefresh_IfUnauthorised'
    const message = `${withoutParams(request.url)} - ${response.data?.error}`
    wLogger.error(message, 'response', { status: 401 })
    const { keyToken, currentToken } = this.config
    const current = currentToken() && `Bearer ${currentToken()}`
    const used = request.headers.get(keyToken)
    const isOutdated = !this.isRefreshing && current && used && used !== current
    if (!this.isRefreshing && !isOutdated) this.refreshHook = this.refresh(name)
    try {
      request.headers.set(keyToken, isOutdated ? current : await this.refreshHook)
      const repeated = await http.request({ ...request, skipAuthRefresh: !isOutdated })
      wLogger.info(`${name} - stalled request success`)
      return repeated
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
