import { ref, shallowRef, watch } from 'vue'
import { ensure } from '../../core/http'
import { action, useIsHere } from '../../ui/action'
import { type PeppValues, projectionApi } from './api'
import type { ProjectionPoint } from './growth'

/**
 * The pension product's points, asked for again whenever the plan changes: one call at a time, and after it one more for
 * all that has changed meanwhile. `plan` gives nothing for other products and while none is known.
 */
export function usePeppPoints(plan: () => { id_hash: string; values: PeppValues } | undefined) {
  const peppGraphData = shallowRef<ProjectionPoint[]>([])
  const showRealValues = ref(true)
  const hasFailed = ref(false)
  const isHere = useIsHere()

  const ask = action(
    async () => {
      const { id_hash, values } = plan()!
      const type = showRealValues.value ? 'CURRENT_PRICES' : 'NOMINAL'
      const points = await projectionApi.getPredictionCoefficientsPEPP(id_hash, type, values)
      ensure(Array.isArray(points))
      peppGraphData.value = points
    },
    { covers: false },
  )
  let isAsking = false
  let isOutdated = false
  async function refresh() {
    isOutdated = true
    if (isAsking) return
    isAsking = true
    while (isOutdated && isHere() && plan()) {
      isOutdated = false
      hasFailed.value = !(await ask())
    }
    isAsking = false
  }
  watch([() => JSON.stringify(plan()), showRealValues], refresh, { immediate: true })
  return { peppGraphData, showRealValues, hasFailed, refresh }
}
