import { lazyPart } from '@/core/loading/lazyPart'
import { useBackgroundLocation } from '@/location/background/BackgroundLocationContext'
import { usePushNotifications } from '@/notifications/push/PushNotificationContext'
import styles from './MissingPermissions.module.css'

/** Keeps the menu below from moving once the code has loaded. */
const Place = () => <div className={styles.place} />

const EnableNotificationsPrompt = lazyPart(
  () =>
    import('@/activity/prompts/EnableNotificationsPrompt').then(({ EnableNotificationsPrompt }) => ({
      default: EnableNotificationsPrompt,
    })),
  Place,
)
const EnableBackgroundLocationPrompt = lazyPart(
  () =>
    import('@/activity/prompts/EnableBackgroundLocationPrompt').then(
      ({ EnableBackgroundLocationPrompt }) => ({
        default: EnableBackgroundLocationPrompt,
      }),
    ),
  Place,
)

/** Asks for the permissions that the phone hasn't granted yet. */
export function MissingPermissions() {
  const { hasNotificationPermission } = usePushNotifications()
  const { permissionState } = useBackgroundLocation()
  const hasBackgroundLocation = permissionState === 'granted'
  if (hasNotificationPermission && hasBackgroundLocation) return null
  return (
    <div className={styles.prompts}>
      {!hasNotificationPermission && <EnableNotificationsPrompt justifyContent="left" />}
      {!hasBackgroundLocation && <EnableBackgroundLocationPrompt justifyContent="left" />}
    </div>
  )
}
