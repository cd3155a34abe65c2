import checkmark from 'ionicons/svg/checkmark.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClock } from '@/core/time/useClock'
import { canCheckInTime, type MeetupTimes } from '@/meetups/model/meetupTimes'
import { RsvpStatus } from '@/meetups/model/RsvpStatus'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './CheckInReminder.module.css'

interface Props {
  /** Missing until it has loaded. The button's place is there before, so that the row keeps its height. */
  meetup?: (MeetupTimes & { readonly rsvpStatus?: string | null }) | null
}

/** While people can check in at a meetup, says whether the person has. A tap on it is one on the row around. */
export function CheckInReminder({ meetup }: Props) {
  const { t } = useTranslation()
  const isOpen = useClock((now) => Boolean(meetup && canCheckInTime(meetup, now)))
  const isCheckedIn = meetup?.rsvpStatus === RsvpStatus.CHECKED_IN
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
          {isCheckedIn && <UIIcon icon={checkmark} size={20} />}
        </UIButton>
      )}
    </div>
  )
}
