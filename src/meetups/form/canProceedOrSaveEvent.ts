import type { TextKey } from '@/core/i18n/TextKey'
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

/** What to tell the person while the form can't be submitted. Its other warnings may be out of sight. */
export function getHintOnMissing({ name, date }: Pick<MeetupFormState, 'name' | 'date'>): TextKey {
  if (name.length < MIN_NAME_LENGTH) return 'MEETUP_NEEDS_TITLE'
  return date && !isLaterThanNow(date) ? 'MEETUP_NEEDS_LATER_START' : 'MEETUP_NEEDS_OTHER_TIMES'
}
