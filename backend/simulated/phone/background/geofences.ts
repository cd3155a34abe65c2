import type { QuillmarBackgroundLocationPlugin } from '../../../../src/core/device/QuillmarBackgroundLocation'
import type { Phone, Simulated } from '../Phone'

/** The phone watches circles on the map, and notifies the person who enters one. */
export const geofences = (_phone: Phone) =>
  ({
    updatePreferences: () => {},
    startListener: () => {},
    stopListener: () => {},
    addGeofence: () => {},
    removeGeofence: () => {},
    removeAllGeofences: () => {},
    refreshAllGeofences: () => {},
    debugForceTriggerAllEntryEvents: () => {},
  }) satisfies Simulated<QuillmarBackgroundLocationPlugin>
