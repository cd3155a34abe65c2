import checkmark from 'ionicons/svg/checkmark.svg?raw'
import { graphql } from 'react-relay'
import type { CheckInReminder_event$key } from '@/__generated__/CheckInReminder_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClock } from '@/core/time/useClock'
import { canCheckInTime } from '@/meetups/model/meetupTimes'
import { RsvpStatus } from '@/meetups/model/RsvpStatus'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './CheckInReminder.module.css'

interface Props {
  /** Undefined until it has loaded. The button's place is reserved, so that the row keeps its height. */
  event?: CheckInReminder_event$key | null
}

/** While check-in for a meetup is open, shows whether the person has checked in. A tap on it reaches the row. */
export function CheckInReminder(props: Props) {
  const { t } = useTranslation()
  const event = useFragmentData(
    graphql`
      fragment CheckInReminder_event on Event {
        eventTime
        eventEndTime
        location
        rsvpStatus
      }
    `,
    props.event,
  )
  // Nobody can check in to a meetup without a place.
  const isOpen = useClock((now) => (event?.location ? canCheckInTime(event, now) : false))
  const isCheckedIn = event?.rsvpStatus === RsvpStatus.CHECKED_IN
  return (
    <div className={styles.place}>
      {isOpen && (
        <UIButton
          size="small"
          color="success"
          fill={isCheckedIn ? 'clear' : 'solid'}
          className={styles.button}
        >
          {t(isCheckedIn ? 'CHECKED_IN' : 'CHECK_IN')}
          {isCheckedIn && <UIIcon icon={checkmark} size={20} slot="end" />}
        </UIButton>
      )}
    </div>
  )
}
