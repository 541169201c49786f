/** A time at which a call can start, such as "09:30". */
export interface Slot {
  time: string
  available: boolean
}

const windows = [
  ['09:00', '10:59', '9:00 - 11:00'],
  ['11:00', '12:59', '11:00 - 13:00'],
  ['13:00', '14:59', '13:00 - 15:00'],
  ['15:00', '16:59', '15:00 - 16:00'],
] as const

/** Groups the times by parts of the day. Times are compared as texts. */
export const groupTimeSlots = (day: Slot[]) =>
  windows.map(([from, to, label]) => {
    const slots = day.filter(({ time }) => from <= time && time <= to)
    return { label, slots, firstFree: slots.find(({ available }) => available)?.time }
  })
