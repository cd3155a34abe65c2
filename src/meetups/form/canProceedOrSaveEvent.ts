import type { MeetupFormState } from './MeetupFormState'
import { isLaterThanNow, isMeetupTooLong } from './times/checkTimes'
import type { TimeProblems } from './times/getTimeProblems'

const MIN_NAME_LENGTH = 3

/** Whether the form for a new meetup can be submitted. A meetup that is too short only gets a warning. */
export const canProceedOrSaveEvent = (
  { name, date, endDate }: Pick<MeetupFormState, 'name' | 'date' | 'endDate'>,
  problems: Pick<TimeProblems, 'isQuillmarLiveEventInvalid' | 'isMeetupOutsideOfMaxBattleHours'>,
): boolean =>
  name.length >= MIN_NAME_LENGTH &&
  date !== undefined &&
  endDate !== undefined &&
  isLaterThanNow(date) &&
  endDate > date &&
  !isMeetupTooLong(date, endDate) &&
  !problems.isQuillmarLiveEventInvalid &&
  !problems.isMeetupOutsideOfMaxBattleHours
