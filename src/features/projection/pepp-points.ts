import { computed, ref, shallowRef, watch } from 'vue'
import { localDay } from '../../core/dates'
import { ensure, type HttpFailure } from '../../core/http'
import { logFailure } from '../../core/log'
import { loadTwice } from '../../core/query'
import { queue } from '../../core/wait'
import { type PeppValues, projectionApi } from './api'
import type { ProjectionPoint } from './growth'

const HALF_A_DAY = 12 * 60 * 60_000

/** In the response, a month is midnight in the server's time zone. Returns the same day in the phone's time zone. */
export function withLocalDay(point: ProjectionPoint): ProjectionPoint {
  const day = new Date(point.x + HALF_A_DAY).toISOString().slice(0, 10)
  return { ...point, x: localDay(day).unix() }
}

/**
 * Loads the projection of the pension product, and loads it again when the plan or the kind of prices changes. Only one
 * request runs at a time. The next one then includes all changes. `plan` returns undefined for other products.
 * `onForgotten` is called if the server has no such onboarding any more.
 */
export function usePeppPoints(
  plan: () => { id_hash: string; values: PeppValues } | undefined,
  onForgotten: () => unknown,
) {
  const showRealValues = ref(true)

  const wanted = computed(() => JSON.stringify([plan(), showRealValues.value]))
  /** The plan of the last finished request. */
  const answered = ref('')
  const hasFailed = ref(false)
  /** The last loaded points. They belong to the current plan only if `state` is 'there'. */
  const peppGraphData = shallowRef<ProjectionPoint[]>([])
  const state = computed(() => (answered.value !== wanted.value ? 'loading' : hasFailed.value ? 'failed' : 'there'))

  async function ask() {
    const [question, asked] = [wanted.value, plan()]
    if (!asked || question === answered.value) return
    const type = showRealValues.value ? 'CURRENT_PRICES' : 'NOMINAL'
    try {
      const points = await loadTwice(() =>
        projectionApi.getPredictionCoefficientsPEPP(asked.id_hash, type, asked.values),
      )
      ensure(Array.isArray(points))
      peppGraphData.value = points.map(withLocalDay)
      hasFailed.value = false
    } catch (failure) {
      logFailure(failure)
      hasFailed.value = true
      if ((failure as HttpFailure).response?.status === 404) onForgotten()
    }
    answered.value = question
  }
  const inTurn = queue()
  /** Resolves when the points for the current plan are loaded, or the request has failed. */
  const settled = () => inTurn(ask)
  watch(wanted, settled, { immediate: true })
  function retry() {
    answered.value = ''
    return settled()
  }
  return { peppGraphData, showRealValues, state, settled, retry }
}
