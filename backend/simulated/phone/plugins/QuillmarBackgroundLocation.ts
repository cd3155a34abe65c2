import type { Phone } from '../Phone'

const accept = () => {}

export const QuillmarBackgroundLocation = ({ state, ask }: Phone) => ({
  checkPermissions: () => ({ backgroundLocation: state.permissions.backgroundLocation }),
  requestPermissions: () => ({ backgroundLocation: ask('backgroundLocation') }),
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
