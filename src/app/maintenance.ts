import type { AxiosResponse } from 'axios'
import type { Router } from 'vue-router'
import { http, type HttpFailure } from '../core/http'
import { settings } from '../core/settings'

/** The investment service answers 503 while it is under maintenance. */
const isMaintenance = (response?: AxiosResponse) =>
  response?.status === 503 && response.config.baseURL !== settings.pfmBaseUrl

export function followMaintenance(router: Router) {
  let calm: ReturnType<typeof setTimeout> | undefined
  const answered = (response: AxiosResponse) => {
    if (response.config.baseURL !== settings.pfmBaseUrl) clearTimeout(calm) // it is back
    return response
  }
  http.interceptors.response.use(answered, (failure: HttpFailure) => {
    if (isMaintenance(failure.response)) {
      clearTimeout(calm)
      const serverResponse = failure.response!.data?.error ?? failure.message
      calm = setTimeout(() => router.push({ name: 'Maintenance', query: { serverResponse } }), 1000)
    }
    return Promise.reject(failure)
  })
}
