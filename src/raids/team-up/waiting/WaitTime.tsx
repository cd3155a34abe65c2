import { useTranslation } from '@/core/i18n/useTranslation'
import { padTwoDigits } from '@/core/text/padTwoDigits'
import { UIText } from '@/ui/text/UIText'
import { getTimeQueueing } from '../status/getTimeQueueing'
import { useTeamUpFlow } from '../TeamUpFlowContext'
import { useRerenderIn } from './useRerenderIn'
import styles from './WaitTime.module.css'

/** How long the person has been looking for others, in minutes and seconds. */
export function WaitTime() {
  const { t } = useTranslation()
  const { queueingSince } = useTeamUpFlow().status
  // The clock of the device may be a little behind.
  const seconds = Math.max(0, getTimeQueueing(queueingSince) ?? 0)
  useRerenderIn((1 - (seconds % 1)) * 1000)
  return (
    <p className={styles.row}>
      <UIText variant="h5" weight="semiBold" color="medium" textTransform="uppercase">
        {t('WAIT_TIME')}
      </UIText>
      <UIText weight="bold" className={styles.time}>
        {`${Math.floor(seconds / 60)}:${padTwoDigits(Math.floor(seconds % 60))}`}
      </UIText>
    </p>
  )
}
