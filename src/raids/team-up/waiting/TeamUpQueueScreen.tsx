import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { OnMount } from '@/core/state/OnMount'
import { usePushNotifications } from '@/notifications/push/PushNotificationContext'
import { VectorAnimationPlayer } from '@/ui/animations/VectorAnimationPlayer'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import { TeamUpScreen } from '../TeamUpScreen'
import { TEAM_UP_RADAR_ANIMATION } from './TEAM_UP_RADAR_ANIMATION'
import styles from './TeamUpQueueScreen.module.css'
import { WaitTime } from './WaitTime'

interface Props {
  step: number
  header: string
  subtitle: string
  /** It can take a while, so people may do something else in the meantime. */
  isLong?: boolean
  /** Only for a host: the gym of the raid. */
  hostedGymId?: string
  /** Without it, people can't leave. */
  leave?: () => Promise<void>
}

/** Shown while somebody waits for others. */
export function TeamUpQueueScreen({ step, header, subtitle, isLong = false, hostedGymId, leave }: Props) {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { hasNotificationPermission } = usePushNotifications()
  const canRing = isStandalone && hasNotificationPermission
  const track = () =>
    hostedGymId === undefined
      ? trackClientTeamUpAction('TeamUpV2JoinerLoadFindRaidGroupQueue')
      : trackClientTeamUpAction('TeamUpV2HostLoadQueue', { dropId: hostedGymId })
  return (
    <TeamUpScreen
      step={step}
      note={
        isLong && canRing
          ? t('FEEL_FREE_TO_COME_BACK_WELL_NOTIFY_YOU_WHEN_WEVE_FOUND_A_RAID_GROUP_FOR_YOU')
          : undefined
      }
    >
      <OnMount onMount={track} />
      <div className={styles.content}>
        <div className={styles.texts}>
          <div role="status">
            <DialogTitle variant="h2" weight="extraBold">
              {header}
            </DialogTitle>
          </div>
          <UIText color="medium">{subtitle}</UIText>
        </div>
        {isLong ? (
          <VectorAnimationPlayer data={TEAM_UP_RADAR_ANIMATION} loop isSharp className={styles.radar} />
        ) : (
          <UISpinner size={36} color="medium" />
        )}
        <WaitTime />
        {leave && (
          <UIAsyncButton fill="clear" className={styles.leave} onClick={leave}>
            {t('LEAVE')}
          </UIAsyncButton>
        )}
      </div>
    </TeamUpScreen>
  )
}
