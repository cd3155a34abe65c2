import { createContext, useContext } from 'react'

/** "prompt": the system would still ask the person. */
export type BackgroundLocationPermissionState = 'granted' | 'prompt' | 'denied'

/** What the phone needs of a meetup to remind somebody of it when they arrive. */
export interface MeetupToRemindOf {
  readonly id: string
  readonly name: string
  /** Longitude and latitude, as a JSON list. */
  readonly location?: string | null
  readonly eventTime: string
  readonly eventEndTime?: string | null
}

export interface BackgroundLocation {
  /** Whether the app gets the phone's position while closed. "granted" where the system has no such permission. */
  permissionState: BackgroundLocationPermissionState
  /** Asks the person, or leads them to the system's settings. `permissionState` follows once they are back. */
  requestPermissions(): Promise<void>
  /** When the person comes near, also while the app is closed, the phone reminds them to check in. */
  createMeetupCheckInGeofence(event: MeetupToRemindOf): Promise<void>
  removeMeetupCheckInGeofence(eventId: string): Promise<void>
  /** Call it after the person has chosen anew whether they want these reminders. At the start, the phone asks for that. */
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
