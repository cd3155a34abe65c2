import { getBackendNow } from '@/core/time/getBackendNow'
import {
  isMeetupOutsideOfMaxBattleHours,
  isMeetupTooLong,
  isMeetupTooShort,
  isTaggedQuillmarLiveEventValid,
  type LiveEventTimes,
  type MaxBattleHours,
} from './checkTimes'

interface Times {
  date?: string
  endDate?: string
  quillmarLiveEvent?: LiveEventTimes | null
}

export interface TimeProblems {
  isMeetupTooShort: boolean
  isMeetupTooLong: boolean
  isMeetupOutsideOfMaxBattleHours: boolean
  isQuillmarLiveEventInvalid: boolean
}

/**
 * What is wrong with the times of a meetup. The length and the live event only count once the person has changed them
 * (`changes`), so that a meetup which was saved with an odd length can still be edited.
 */
export function getTimeProblems(
  { date, endDate, quillmarLiveEvent }: Times,
  changes: Times,
  hours: MaxBattleHours | undefined,
): TimeProblems {
  const start = date ?? new Date(getBackendNow()).toISOString()
  const hasNewLength = endDate !== undefined && Boolean(changes.date ?? changes.endDate)
  const mayMissLiveEvent = changes.date !== undefined || changes.quillmarLiveEvent !== undefined
  return {
    isMeetupTooShort: hasNewLength && isMeetupTooShort(start, endDate),
    isMeetupTooLong: hasNewLength && isMeetupTooLong(start, endDate),
    isMeetupOutsideOfMaxBattleHours: isMeetupOutsideOfMaxBattleHours(date, endDate, hours),
    isQuillmarLiveEventInvalid: mayMissLiveEvent && !isTaggedQuillmarLiveEventValid(quillmarLiveEvent, date),
  }
}
