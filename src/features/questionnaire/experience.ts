import { dayjs } from '../../core/dates'

/**
 * Whether a client claims what can hardly have been learnt since the account was opened: one step more within three
 * months, two within three years. Both answers are places of options; to have heard of something is no step.
 */
export function isSuddenExperience(stored: number | null, claimed: number | null, accountCreated = '') {
  if (stored === null || claimed === null) return false
  const months = [0, 3, 36][claimed - Math.max(stored, 1)] ?? 0
  return dayjs().isBefore(dayjs(accountCreated).add(months, 'month'))
}
