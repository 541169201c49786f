import { computed, reactive, ref } from 'vue'
import { ensure } from '../../core/http'
import { onlyLatest } from '../../core/latest'
import { logFailure } from '../../core/log'
import { inTime } from '../../core/wait'
import { callRequestApi } from './api'
import { groupTimeSlots } from './windows'

const timesOf = onlyLatest(async (day: string) => {
  const slots = await callRequestApi.getAvailableTimes(day)
  ensure(Array.isArray(slots)) // otherwise it looks like there are no free times
  return slots
})

/** The available times for a call, and the client's choice. */
export function useCallTime() {
  /** Days with free times. */
  const days = ref<string[]>([])
  const day = ref('')
  const windows = ref(groupTimeSlots([]))
  /** The label of the chosen part of the day. */
  const chosen = ref<string>()
  const hasFailed = ref(false)

  /** Keeps the chosen part of the day if it still has a free time. */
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
    const available = await callRequestApi.getAvailableDates()
    ensure(Array.isArray(available))
    days.value = available
    if (available.includes(day.value)) await loadTimes()
    else if (available[0]) await selectDay(available[0])
  }

  /** The start of the call. */
  const time = computed(() => windows.value.find(({ label }) => label === chosen.value)?.firstFree)
  /** Asks the server if the chosen time is still free. False if the server does not answer in time. */
  async function isFree() {
    const wanted = time.value
    const check = timesOf(day.value).then((slots) => slots?.some((slot) => slot.available && slot.time === wanted))
    return Boolean(await inTime(check.catch(() => false)))
  }
  return reactive({ days, day, windows, chosen, hasFailed, time, loadDays, loadTimes, selectDay, isFree })
}
export type CallTime = ReturnType<typeof useCallTime>
