import type { LiveEventTimes } from './times/checkTimes'

export interface MeetupFormLocation {
  /** What the host calls the place. */
  name: string
  formattedAddress: string
  /** Only of a place that was found by a search. */
  placeId?: string
  latitude: number | null
  longitude: number | null
}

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
  location?: MeetupFormLocation
  /** Who is invited. */
  userIds: readonly string[]
  /** The whole group is. */
  allInvited: boolean
  hostedByCommunityAmbassador: boolean
  quillmarLiveEvent: MeetupFormLiveEvent | null
  discordChannelId?: string
  commentsPermissions: string
}
