import { computed, reactive, ref } from 'vue'
import { ensure } from '../../core/http'
import { onlyLatest } from '../../core/latest'
import { logFailure } from '../../core/log'
import { callRequestApi } from './api'
import { groupTimeSlots } from './windows'

const timesOf = onlyLatest(async (day: string) => {
  const slots = await callRequestApi.getAvailableTimes(day)
  ensure(Array.isArray(slots)) // else the day would look full
  return slots
})

/** When an expert can call, and what of it is chosen. */
export function useCallTime() {
  /** On which somebody is free. */
  const days = ref<string[]>([])
  const day = ref('')
  const windows = ref(groupTimeSlots([]))
  /** The label of the chosen window. */
  const chosen = ref<string>()
  const hasFailed = ref(false)

  /** The window that was chosen stays, if it still has a free half-hour. */
  async function loadTimes() {
    const before = chosen.value
    hasFailed.value = false
    try {
      const slots = await timesOf(day.value)
      if (!slots) return
      windows.value = groupTimeSlots(slots)
      const free = windows.value.filter(({ firstFree }) => firstFree)
      chosen.value = (free.find(({ label }) => label === before) ?? free[0])?.label
    } catch (failure) {
      logFailure(failure)
      hasFailed.value = true
    }
  }
  function selectDay(date: string) {
    day.value = date
    windows.value = groupTimeSlots([])
    chosen.value = undefined
    return loadTimes()
  }
  async function loadDays() {
    const answer = await callRequestApi.getAvailableDates()
    ensure(Array.isArray(answer))
    days.value = answer
    if (answer.includes(day.value)) await loadTimes()
    else if (answer[0]) await selectDay(answer[0])
  }

  /** The half-hour to book. */
  const time = computed(() => windows.value.find(({ label }) => label === chosen.value)?.firstFree)
  return reactive({ days, day, windows, chosen, hasFailed, time, loadDays, loadTimes, selectDay })
}
export type CallTime = ReturnType<typeof useCallTime>
