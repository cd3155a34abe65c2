import type { Phone } from '../Phone'

export const QuillmarPushNotifications = ({ state, ask, emit }: Phone) => ({
  register: () => emit('QuillmarPushNotifications.registration', { value: `push-${state.deviceId}` }),
  checkPermissions: () => ({ receive: state.permissions.notifications }),
  requestPermissions: () => ({ receive: ask('notifications') }),
  openDeviceSettings: () => {},
  setCurrentUserId: () => {},
  setCurrentRoute: () => {},
  setBadgeCount: () => {},
})
