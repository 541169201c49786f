import { computed, ref, shallowRef, watch } from 'vue'
import { ensure } from '../../core/http'
import { logFailure } from '../../core/log'
import { useIsHere } from '../../ui/action'
import { type PeppValues, projectionApi } from './api'
import type { ProjectionPoint } from './growth'

/**
 * The pension product's points. They hold for one plan and one kind of prices, and are asked for again whenever either
 * changes: one call at a time, and after it one more for all that has changed meanwhile. `plan` gives nothing for other
 * products and while none is known.
 */
export function usePeppPoints(plan: () => { id_hash: string; values: PeppValues } | undefined) {
  const showRealValues = ref(true)
  const isHere = useIsHere()

  const wanted = computed(() => JSON.stringify([plan(), showRealValues.value]))
  /** What the service was asked for last. */
  const answered = ref('')
  const hasFailed = ref(false)
  /** The last ones that came. Until `state` says "there" they belong to something else. */
  const peppGraphData = shallowRef<ProjectionPoint[]>([])
  const state = computed(() => (answered.value !== wanted.value ? 'loading' : hasFailed.value ? 'failed' : 'there'))

  async function ask() {
    const [question, asked] = [wanted.value, plan()]
    if (!asked || question === answered.value || !isHere()) return
    const type = showRealValues.value ? 'CURRENT_PRICES' : 'NOMINAL'
    try {
      const points = await projectionApi.getPredictionCoefficientsPEPP(asked.id_hash, type, asked.values)
      ensure(Array.isArray(points))
      peppGraphData.value = points
      hasFailed.value = false
    } catch (failure) {
      logFailure(failure)
      hasFailed.value = true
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
