import type { LocalNotificationsPlugin } from '@capacitor/local-notifications'
import type { Phone, Simulated } from '../Phone'

export const LocalNotifications = ({ state, ask }: Phone) =>
  ({
    checkPermissions: () => ({ display: state.permissions.notifications }),
    requestPermissions: () => ({ display: ask('notifications') }),
    schedule: ({ notifications }) => ({ notifications: notifications.map(({ id }) => ({ id })) }),
    cancel: () => {},
  }) satisfies Simulated<LocalNotificationsPlugin>
