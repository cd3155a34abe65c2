import { createContext, useContext } from 'react'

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
  /** When the person comes near, also while the app is closed, the phone reminds them to check in. */
  createMeetupCheckInGeofence(event: MeetupToRemindOf): Promise<void>
  removeMeetupCheckInGeofence(eventId: string): Promise<void>
}

export const BackgroundLocationContext = createContext<BackgroundLocation>({
  createMeetupCheckInGeofence: async () => {},
  removeMeetupCheckInGeofence: async () => {},
})

export const useBackgroundLocation = (): BackgroundLocation => useContext(BackgroundLocationContext)
