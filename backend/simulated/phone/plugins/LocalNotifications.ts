import type { LocalNotificationsPlugin } from '@capacitor/local-notifications'
import { dismiss, notify } from '../notifications'
import type { Phone, Simulated } from '../Phone'
import type { ScheduledNotification } from '../PhoneState'

export function LocalNotifications(phone: Phone) {
  const { platform, state, ask, arrange, removed } = phone

  const forget = (forgottenId: string | number) =>
    arrange({
      scheduledNotifications: state.scheduledNotifications.filter(
        ({ notification }) => notification.id !== forgottenId,
      ),
    })
  const awaitTime = (scheduled: ScheduledNotification) => {
    const timer = setTimeout(() => {
      if (!state.scheduledNotifications.includes(scheduled)) return
      forget(scheduled.notification.id)
      notify(phone, scheduled.notification)
    }, scheduled.at - Date.now())
    removed.addEventListener('abort', () => clearTimeout(timer))
  }
  state.scheduledNotifications.forEach(awaitTime)

  return {
    checkPermissions: () => ({ display: state.permissions.notifications }),
    requestPermissions: () => ({ display: ask('notifications') }),
    schedule({ notifications }) {
      if (platform === 'android') ask('notifications')
      if (
        platform === 'android' &&
        notifications.some(({ isExactNotification }) => isExactNotification !== false)
      ) {
        // The system's settings open, where people can allow the app to set alarms.
        arrange({ isActive: false })
        arrange({ isActive: true })
      }
      for (const { id, title, body, extra, schedule } of notifications) {
        const at = schedule?.at ? new Date(schedule.at).getTime() : Date.now()
        const scheduled = { notification: { id, title, body, extra }, at }
        forget(id)
        arrange({ scheduledNotifications: [...state.scheduledNotifications, scheduled] })
        awaitTime(scheduled)
      }
      return { notifications: notifications.map(({ id }) => ({ id })) }
    },
    cancel({ notifications }) {
      for (const { id } of notifications) {
        forget(id)
        dismiss(phone, id)
      }
    },
    removeAllDeliveredNotifications: () => arrange({ notifications: [] }),
  } satisfies Simulated<LocalNotificationsPlugin>
}
