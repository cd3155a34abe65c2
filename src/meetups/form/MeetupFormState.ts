import type { PickerUser } from '@/clubs/members/PickerUser'
import type { PickedLocation } from '@/map/location-picker/PickedLocation'
import type { FormClub } from './choices/FormClub'
import type { LiveEventTimes } from './times/checkTimes'

/** The game's live event that the meetup is tagged with. */
export interface MeetupFormLiveEvent extends LiveEventTimes {
  readonly id: string
  /** Only meetups near the live event can be tagged with it. */
  readonly restrictTaggingByLocation?: boolean | null
  readonly geofenceRadiusMeters?: number | null
}

/** The fields of the meetup form, except for the photo. Times are ISO 8601 text. */
export interface MeetupFormState {
  name: string
  details: string
  date?: string
  endDate?: string
  location?: PickedLocation
  /** Who is invited. */
  users: readonly PickerUser[]
  /** Whether the whole group is invited. */
  allInvited: boolean
  hostedByCommunityAmbassador: boolean
  quillmarLiveEvent: MeetupFormLiveEvent | null
  /** Null once the person has removed it. */
  discordChannelId?: string | null
  commentsPermissions: string
  /** The group that was selected for a new meetup at a map object. */
  formClub?: FormClub | null
}
