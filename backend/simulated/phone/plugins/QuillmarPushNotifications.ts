import type { Phone } from '../Phone'

export const QuillmarPushNotifications = ({ state, ask, emit, arrange }: Phone) => {
  const { launchNotification: notification } = state
  if (notification) {
    emit('QuillmarPushNotifications.pushNotificationActionPerformed', { actionId: 'tap', notification })
  }
  return {
    register: () => emit('QuillmarPushNotifications.registration', { value: `push-${state.deviceId}` }),
    checkPermissions: () => ({ receive: state.permissions.notifications }),
    requestPermissions: () => ({ receive: ask('notifications') }),
    openDeviceSettings: () => {
      // The app is in the background while the settings are open.
      arrange({ isActive: false })
      if (state.consent === 'granted') arrange({ permissions: { notifications: 'granted' } })
      arrange({ isActive: true })
    },
    setCurrentUserId: () => {},
    setCurrentRoute: () => {},
    setBadgeCount: () => {},
  }
}
