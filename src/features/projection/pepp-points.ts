import { computed, ref, shallowRef, watch } from 'vue'
import { localDay } from '../../core/dates'
import { ensure, type HttpFailure } from '../../core/http'
import { logFailure } from '../../core/log'
import { type PeppValues, projectionApi } from './api'
import type { ProjectionPoint } from './growth'

const HALF_A_DAY = 12 * 60 * 60_000

/** The service names a month by a midnight in its own time zone. The chart needs the same day where the phone is. */
export function withLocalDay(point: ProjectionPoint): ProjectionPoint {
  const day = new Date(point.x + HALF_A_DAY).toISOString().slice(0, 10)
  return { ...point, x: localDay(day).unix() }
}

/**
 * The pension product's points. They hold for one plan and one kind of prices, and are asked for again whenever either
 * changes: one call at a time, and after it one more for all that has changed meanwhile. `plan` gives nothing for other
 * products and while none is known. `onForgotten` is called if the service no longer knows the onboarding.
 */
export function usePeppPoints(
  plan: () => { id_hash: string; values: PeppValues } | undefined,
  onForgotten: () => unknown,
) {
  const showRealValues = ref(true)

  const wanted = computed(() => JSON.stringify([plan(), showRealValues.value]))
  /** What the service was asked for last. */
  const answered = ref('')
  const hasFailed = ref(false)
  /** The last ones that came. Until `state` says "there" they belong to something else. */
  const peppGraphData = shallowRef<ProjectionPoint[]>([])
  const state = computed(() => (answered.value !== wanted.value ? 'loading' : hasFailed.value ? 'failed' : 'there'))

  async function ask() {
    const [question, asked] = [wanted.value, plan()]
    if (!asked || question === answered.value) return
    const type = showRealValues.value ? 'CURRENT_PRICES' : 'NOMINAL'
    try {
      const points = await projectionApi.getPredictionCoefficientsPEPP(asked.id_hash, type, asked.values)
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
  let calls = Promise.resolve()
  /** Resolves when it is known what the plan brings, or that it can't be known. */
  const settled = () => (calls = calls.then(ask))
  watch(wanted, settled, { immediate: true })
  function retry() {
    answered.value = ''
    return settled()
  }
  return { peppGraphData, showRealValues, state, settled, retry }
}
