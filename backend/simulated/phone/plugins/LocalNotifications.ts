import type { Phone } from '../Phone'

export const LocalNotifications = ({ state, ask }: Phone) => ({
  checkPermissions: () => ({ display: state.permissions.notifications }),
  requestPermissions: () => ({ display: ask('notifications') }),
})
