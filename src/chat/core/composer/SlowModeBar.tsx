import timeOutline from 'ionicons/svg/time-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { Countdown } from '@/core/time/Countdown'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './SlowModeBar.module.css'

/** Says that people have to wait between two messages, and how long. `timeWhenCanSendNext` is in epoch ms. */
export function SlowModeBar({ timeWhenCanSendNext }: { timeWhenCanSendNext: number }) {
  const { t } = useTranslation()
  return (
    <div className={styles.bar}>
      <UIIcon icon={timeOutline} size={16} color="medium" />
      <UIText variant="h5" weight="medium" color="medium">
        <Countdown key={timeWhenCanSendNext} countdownTime={timeWhenCanSendNext} format="auto">
          {({ remaining: { seconds } }) =>
            seconds > 0 ? `${t('SLOW-MODE_IS_ENABLED')} (${seconds})` : t('SLOW-MODE_IS_ENABLED')
          }
        </Countdown>
      </UIText>
    </div>
  )
}
