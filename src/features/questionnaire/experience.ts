import { dayjs } from '../../core/dates'

/**
 * True if the client claims more experience than is likely since the account was opened: one level more within three
 * months, or two within three years. Both answers are indexes of options. "None" and "theory" count as one level.
 */
export function isSuddenExperience(stored: number | null, claimed: number | null, accountCreated = '') {
  if (stored === null || claimed === null) return false
  const months = [0, 3, 36][claimed - Math.max(stored, 1)] ?? 0
  return dayjs().isBefore(dayjs(accountCreated).add(months, 'month'))
}
