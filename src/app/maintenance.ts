import type { AxiosResponse } from 'axios'
import { ref } from 'vue'
import { http, type HttpFailure } from '../core/http'
import { settings } from '../core/settings'
import { hideWhile } from '../core/visible'

/** True while the maintenance screen covers the page. The page itself does not change. */
export const isInMaintenance = ref(false)
hideWhile(() => isInMaintenance.value)

/** During maintenance, the investment server responds with the status 503. */
const isMaintenance = (response?: AxiosResponse) =>
  response?.status === 503 && response.config.baseURL !== settings.pfmBaseUrl

export function followMaintenance() {
  let timer: ReturnType<typeof setTimeout> | undefined
  const answered = (response: AxiosResponse) => {
    if (response.config.baseURL !== settings.pfmBaseUrl) clearTimeout(timer) // the server works again
    return response
  }
  http.interceptors.response.use(answered, (failure: HttpFailure) => {
    if (isMaintenance(failure.response)) {
      clearTimeout(timer)
      timer = setTimeout(() => (isInMaintenance.value = true), 1000)
    }
    return Promise.reject(failure)
  })
}
