import { Trans } from '@/core/i18n/Trans'
import { Countdown } from '@/core/time/Countdown'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { UIText } from '@/ui/text/UIText'
import styles from './TimeRemaining.module.css'

/** How much longer others can see where the person is. */
export const TimeRemaining = ({ expiresAt }: { expiresAt: string }) => (
  <Countdown key={expiresAt} countdownTime={toDeviceTime(expiresAt)} format="mm-ss">
    {({ remaining, formatted }) => (
      <UIText color="medium">
        <Trans
          i18nKey="TIME_REMAINING"
          values={{ time: `${remaining.minutes}:${formatted.seconds}` }}
          components={{ TIME: <span className={styles.time} /> }}
        />
      </UIText>
    )}
  </Countdown>
)
