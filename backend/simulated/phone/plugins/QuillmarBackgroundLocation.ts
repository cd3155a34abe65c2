import type { Phone } from '../Phone'

const accept = () => {}

export const QuillmarBackgroundLocation = ({ state, ask, arrange }: Phone) => ({
  checkPermissions: () => ({ backgroundLocation: state.permissions.backgroundLocation }),
  requestPermissions: () => {
    // The app is in the background while the system's prompt or its settings are open.
    arrange({ isActive: false })
    const backgroundLocation = ask('backgroundLocation')
    arrange({ isActive: true })
    return { backgroundLocation }
  },
  configure: accept,
  startActiveShare: accept,
  stopActiveShare: accept,
  updatePreferences: accept,
  startListener: accept,
  stopListener: accept,
  addGeofence: accept,
  removeGeofence: accept,
  removeAllGeofences: accept,
  refreshAllGeofences: accept,
  debugForceTriggerAllEntryEvents: accept,
})
