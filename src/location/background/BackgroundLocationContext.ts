import { createContext, useContext } from 'react'

/** "prompt" means that the person can still be asked. */
export type BackgroundLocationPermissionState = 'granted' | 'prompt' | 'denied'

/** What the phone needs to know about a meetup to remind somebody of it when they arrive. */
export interface MeetupToRemindOf {
  readonly id: string
  readonly name: string
  /** Longitude and latitude, as a JSON list. */
  readonly location?: string | null
  readonly eventTime: string
  readonly eventEndTime?: string | null
}

export interface BackgroundLocation {
  /**
   * Whether the app gets the phone's position while it is closed. "granted" where the system has no such permission.
   */
  permissionState: BackgroundLocationPermissionState
  /** Asks the person, or leads them to the system's settings. `permissionState` changes once they are back. */
  requestPermissions(): Promise<void>
  /** Has the phone remind the person to check in when they come near, even while the app is closed. */
  createMeetupCheckInGeofence(event: MeetupToRemindOf): Promise<void>
  removeMeetupCheckInGeofence(eventId: string): Promise<void>
  /** Call this when the person changes whether they want these reminders. At the start, the phone asks the backend. */
  updatePreferences(preferences: { meetupCheckInNotifications: boolean }): Promise<void>
}

export const BackgroundLocationContext = createContext<BackgroundLocation>({
  permissionState: 'granted',
  requestPermissions: async () => {},
  createMeetupCheckInGeofence: async () => {},
  removeMeetupCheckInGeofence: async () => {},
  updatePreferences: async () => {},
})

export const useBackgroundLocation = (): BackgroundLocation => useContext(BackgroundLocationContext)
