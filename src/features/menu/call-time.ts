import { computed, nextTick, reactive, ref, watch } from 'vue'
import { ensure } from '../../core/http'
import { useCachedQuery } from '../../core/query'
import { inTime } from '../../core/wait'
import { callRequestApi } from './api'
import { groupTimeSlots } from './windows'

async function loadDays() {
  const days = await callRequestApi.getAvailableDates()
  ensure(Array.isArray(days))
  return days
}
async function loadTimes(day: string) {
  const slots = await callRequestApi.getAvailableTimes(day)
  ensure(Array.isArray(slots)) // otherwise it looks like there are no free times
  return slots
}

/** The available times for a call, and the client's choice. */
export function useCallTime() {
  /** Days with free times. */
  const days = useCachedQuery(() => ({ queryKey: ['callDays'], queryFn: loadDays, isForForm: true }))
  const chosenDay = ref('')
  const day = computed(() => {
    const available = days.data.value ?? []
    return available.includes(chosenDay.value) ? chosenDay.value : (available[0] ?? '')
  })

  const times = useCachedQuery(() => {
    const of = day.value
    return { queryKey: ['callTimes', of], queryFn: () => loadTimes(of), enabled: Boolean(of), isForForm: true }
  })
  const windows = computed(() => groupTimeSlots(times.data.value ?? []))
  /** The label of the chosen part of the day. */
  const chosen = ref<string>()
  /** The chosen part of the day if it still has a free time, otherwise the first one that has. */
  function freeWindow(slots = times.data.value) {
    const free = groupTimeSlots(slots ?? []).filter(({ firstFree }) => firstFree)
    return free.find(({ label }) => label === chosen.value) ?? free[0]
  }
  watch(times.data, () => (chosen.value = freeWindow()?.label), { immediate: true })

  /** Resolves when the times of the chosen day are shown, or have failed to load. */
  async function shown() {
    if (times.isLoading.value) await new Promise((resolve) => watch(times.isLoading, resolve, { once: true }))
    await nextTick()
  }
  /** Loads the times again. Resolves with the start of the call that is then chosen. */
  async function newestTime() {
    return freeWindow((await times.refetch()).data)?.firstFree
  }
  /** Asks the server if this time is still free. False if the server does not answer in time. */
  async function isFree(time: string) {
    const check = loadTimes(day.value).then((slots) => slots.some((slot) => slot.available && slot.time === time))
    return Boolean(await inTime(check.catch(() => false)))
  }
  return reactive({
    query: days.state,
    days: computed(() => days.data.value ?? []),
    day,
    windows,
    chosen,
    /** The start of the call. */
    time: computed(() => windows.value.find(({ label }) => label === chosen.value)?.firstFree),
    isLoading: times.isLoading,
    hasFailed: times.isLoadingError,
    error: times.error,
    retry: times.refetch,
    selectDay: (date: string) => void (chosenDay.value = date),
    shown,
    newestTime,
    isFree,
  })
}
export type CallTime = ReturnType<typeof useCallTime>
