import type { PickerUser } from '@/clubs/members/PickerUser'
import type { PickedLocation } from '@/map/location-picker/PickedLocation'
import type { FormClub } from './choices/FormClub'
import type { LiveEventTimes } from './times/checkTimes'

/** What a game holds, with which the meetup is tagged. */
export interface MeetupFormLiveEvent extends LiveEventTimes {
  readonly id: string
  /** The meetup has to be near it. */
  readonly restrictTaggingByLocation?: boolean | null
  readonly geofenceRadiusMeters?: number | null
}

/** All that makes a meetup, but for its photo. Times are ISO 8601 text. */
export interface MeetupFormState {
  name: string
  details: string
  date?: string
  endDate?: string
  location?: PickedLocation
  /** Who is invited. */
  users: readonly PickerUser[]
  /** The whole group is. */
  allInvited: boolean
  hostedByCommunityAmbassador: boolean
  quillmarLiveEvent: MeetupFormLiveEvent | null
  /** Null once the person has taken it away. */
  discordChannelId?: string | null
  commentsPermissions: string
  /** Chosen for a new meetup at an object of the map. */
  formClub?: FormClub | null
}
