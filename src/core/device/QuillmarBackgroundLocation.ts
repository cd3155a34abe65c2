import { registerPlugin } from '@capacitor/core'

interface GeofenceAction {
  /** Removes the geofence once this action has happened. */
  removeWhenTriggered?: boolean
  /** A tap on the notification opens the app at `route`. */
  localNotification: { title: string; description: string; route?: string }
}

/** A circle that the phone watches even while the app is closed. Times are Unix times in seconds. */
export interface Geofence {
  /** Adding another geofence with the same id replaces the first. */
  id: string
  type: string
  latitude: number
  longitude: number
  radiusMeters: number
  conditions: { startTime: number }
  expireTime: number
  onEntry: GeofenceAction
  onExit?: GeofenceAction
}

export interface QuillmarBackgroundLocationPlugin {
  /** The plugin talks to the backend by itself: it needs this before `startListener` and `startActiveShare`. */
  configure(options: { token: string; backendUrl: string }): Promise<void>
  checkPermissions(): Promise<{ backgroundLocation: 'granted' | 'prompt' | 'denied' }>
  /** The result does not tell what the person chose: call `checkPermissions` afterwards. */
  requestPermissions(): Promise<unknown>
  updatePreferences(preferences: { meetupCheckInNotifications: boolean }): Promise<void>

  startListener(): Promise<void>
  stopListener(): Promise<void>
  /** The texts appear in the phone's notification for as long as the location is shared. */
  startActiveShare(texts: { backgroundTitle: string; backgroundMessage: string }): Promise<void>
  stopActiveShare(): Promise<void>

  addGeofence(geofence: Geofence): Promise<void>
  removeGeofence(geofence: { id: string }): Promise<void>
  removeAllGeofences(): Promise<void>
  refreshAllGeofences(): Promise<void>
  debugForceTriggerAllEntryEvents(): Promise<void>
}

export const QuillmarBackgroundLocation = registerPlugin<QuillmarBackgroundLocationPlugin>(
  'QuillmarBackgroundLocation',
  {
    web: async () => {
      const { QuillmarBackgroundLocationWeb } = await import('./QuillmarBackgroundLocationWeb')
      return new QuillmarBackgroundLocationWeb()
    },
  },
)
