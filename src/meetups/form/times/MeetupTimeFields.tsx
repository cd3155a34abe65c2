import { dateTime } from '@/core/i18n/dateTime'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { toCapitals } from '@/core/text/toCapitals'
import { getBackendNow } from '@/core/time/getBackendNow'
import { useClock } from '@/core/time/useClock'
import { UIDatePicker } from '@/ui/inputs/UIDatePicker'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import type { MeetupForm } from '../useMeetupForm'
import { isLaterThanNow, MAX_MEETUP_DURATION_HOURS } from './checkTimes'
import {
  getInitialEndTimeIfNoEndDate,
  getInitialStartTimeIfNoStartDate,
  type PickerKind,
} from './chooseTimes'
import type { TimeProblems } from './getTimeProblems'
import styles from './MeetupTimeFields.module.css'
import { MINUTES_INTERVAL } from './roundTimes'

const MINUTE_VALUES = Array.from({ length: 60 / MINUTES_INTERVAL }, (_, index) => index * MINUTES_INTERVAL)

const MAX_YEARS_AHEAD = 2

function getWarning(problems: TimeProblems, isTooLate: boolean): TextKey | null {
  if (problems.isMeetupOutsideOfMaxBattleHours) return 'INVALID_MEETUP_TIME_MAX_BATTLE'
  if (problems.isMeetupTooShort) return 'INVALID_MEETUP_TIME_RANGE_15_MIN'
  if (problems.isMeetupTooLong) return 'MEETUP_TOO_LONG'
  return isTooLate ? 'INVALID_START_TIME' : null
}

interface RowProps {
  /** The label of the date field. */
  label: string
  isoDate: string | undefined
  /** What the pickers show first when there is no date yet. */
  suggestedDate: string
  min: string
  max: string
  updateDate: (picked: string, kind: PickerKind) => void
  sectionTestId: string
  dateWheelTestId: string
}

/** The fields for a day and a time, next to each other. */
function DateAndTime({ label, min, max, updateDate, sectionTestId, dateWheelTestId, ...dates }: RowProps) {
  const { t } = useTranslation()
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset does not lay out its fields in a row everywhere
    <div role="group" aria-label={label} className={styles.row} data-test-id={sectionTestId}>
      <UIDatePicker
        {...dates}
        label={toCapitals(label)}
        format="weekdayAndDate"
        preferWheel
        // From midnight, because the picker would apply the time of `min` to later days, too.
        min={dateTime(min).startOf('day').toISOString()}
        max={max}
        updateDate={(picked) => updateDate(picked, 'date')}
        className={styles.date}
        placeholderTestId={TestIds.EditEventDatePickerId}
        dataTestId={dateWheelTestId}
      />
      <UIDatePicker
        {...dates}
        label={toCapitals(t('TIME'))}
        placeholder={t('ENTER_TIME')}
        presentation="time"
        format="time"
        minuteValues={MINUTE_VALUES}
        updateDate={(picked) => updateDate(picked, 'time')}
        className={styles.time}
        placeholderTestId={TestIds.EditEventTimePickerId}
        dataTestId={TestIds.EditEventTimeWheelId}
      />
    </div>
  )
}

interface Props {
  form: MeetupForm
  isNew: boolean
}

/** When a meetup begins and ends, in the person's own time zone. */
export function MeetupTimeFields({ form, isNew }: Props) {
  const { t } = useTranslation()
  const { date, endDate } = form.state
  const now = dateTime(getBackendNow())
  const earliestEnd = dateTime(date)
  // The selected start may pass while the person is still filling in the form.
  const isTooLate = useClock(() => isNew && date !== undefined && !isLaterThanNow(date))
  const warning = getWarning(form.problems, isTooLate)
  return (
    <div>
      <DateAndTime
        label={t('START_DATE')}
        isoDate={date}
        suggestedDate={getInitialStartTimeIfNoStartDate(date, endDate)}
        min={now.toISOString()}
        max={now.add(MAX_YEARS_AHEAD, 'year').toISOString()}
        updateDate={form.updateDate}
        sectionTestId={TestIds.MeetupStartTimeSectionId}
        dateWheelTestId={TestIds.EditEventStartDateWheelId}
      />
      <DateAndTime
        label={t('END_DATE')}
        isoDate={endDate}
        suggestedDate={getInitialEndTimeIfNoEndDate(date, endDate)}
        min={earliestEnd.toISOString()}
        max={earliestEnd.add(MAX_MEETUP_DURATION_HOURS, 'hour').toISOString()}
        updateDate={form.updateEndDate}
        sectionTestId={TestIds.MeetupEndTimeSectionId}
        dateWheelTestId={TestIds.EditEventEndDateWheelId}
      />
      <div role="status">
        {warning && (
          <UIText variant="h5" weight="medium" color="danger" className={styles.warning}>
            {t(warning, { count: MAX_MEETUP_DURATION_HOURS, maxDuration: MAX_MEETUP_DURATION_HOURS })}
          </UIText>
        )}
      </div>
    </div>
  )
}
