import { LocalNotifications } from '@capacitor/local-notifications'
import { t } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import type { OwnShare } from './UserLocationStore'

/** The name of an image in the phone app. */
const SHARE_EXPIRY_NOTIFICATION_ICON = 'ic_notification'

/** The notification's id, which has to be a number, from the share's id. Undefined if that doesn't begin with one. */
export const getExpiryNotificationId = (sessionId: string): number | undefined =>
  Number.parseInt(sessionId.replaceAll('-', '').slice(0, 7), 16) || undefined

/** Only the phone app has these notifications. A failure is reported, and does not affect the share. */
async function change(sessionId: string, method: string, act: (id: number) => Promise<unknown>) {
  const id = getExpiryNotificationId(sessionId)
  if (!isStandalone || !id) return
  try {
    await act(id)
  } catch (error) {
    logError(`LocalNotifications.${method}`, method, 'expiryNotification', error)
  }
}

/** Has the phone say when the share's time is up that others can no longer see where the person is. */
export const scheduleExpiryNotification = (share: OwnShare): Promise<void> =>
  change(share.id, 'schedule', (id) =>
    LocalNotifications.schedule({
      notifications: [
        {
          id,
          title: t('SHARING_SESSION_EXPIRED'),
          body: t('SHARING_SESSION_EXPIRED_BODY'),
          schedule: { at: new Date(share.expiresAt) },
          // Otherwise, Android opens its settings for alarms, where the person would have to allow exact ones.
          isExactNotification: false,
          smallIcon: SHARE_EXPIRY_NOTIFICATION_ICON,
        },
      ],
    }),
  )

export const cancelExpiryNotification = (sessionId: string): Promise<void> =>
  change(sessionId, 'cancel', (id) => LocalNotifications.cancel({ notifications: [{ id }] }))
