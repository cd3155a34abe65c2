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
 * What is wrong with the times of a meetup. `changes` are those that the person has made: a meetup that was saved with
 * an odd length or for a live event that has moved stays as it is until then.
 */
export function getTimeProblems(
  { date, endDate, quillmarLiveEvent }: Times,
  changes: Times,
  hours: MaxBattleHours | undefined,
): TimeProblems {
  const start = date ?? new Date().toISOString()
  const hasNewLength = endDate !== undefined && Boolean(changes.date ?? changes.endDate)
  const mayMissLiveEvent = changes.date !== undefined || changes.quillmarLiveEvent !== undefined
  return {
    isMeetupTooShort: hasNewLength && isMeetupTooShort(start, endDate),
    isMeetupTooLong: hasNewLength && isMeetupTooLong(start, endDate),
    isMeetupOutsideOfMaxBattleHours: isMeetupOutsideOfMaxBattleHours(date, endDate, hours),
    isQuillmarLiveEventInvalid: mayMissLiveEvent && !isTaggedQuillmarLiveEventValid(quillmarLiveEvent, date),
  }
}
