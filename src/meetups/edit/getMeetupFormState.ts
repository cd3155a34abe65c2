import { uniqBy } from 'es-toolkit'
import type { EventRendererEditEventForm_event$data } from '@/__generated__/EventRendererEditEventForm_event.graphql'
import type { PickerUser } from '@/clubs/members/PickerUser'
import { parseTimestamp } from '@/core/time/parseTimestamp'
import { readSavedLocation } from '@/map/location-picker/readSavedLocation'
import { CommentsPermission } from '../form/comments-permission/CommentsPermission'
import type { MeetupFormState } from '../form/MeetupFormState'
import { coerceDateToMinutesInterval } from '../form/times/roundTimes'

export type Meetup = Omit<EventRendererEditEventForm_event$data, ' $fragmentType'>

export const getGoingMembers = ({ members }: Meetup): PickerUser[] =>
  (members?.edges ?? []).map(({ node: { id, displayName, avatarUrl, username } }) => ({
    id,
    name: displayName ?? '',
    avatarUrl,
    username,
  }))

/** The initial state of the form. Fields that nobody changes are saved as they are here. */
export const getMeetupFormState = (meetup: Meetup): MeetupFormState => ({
  name: meetup.name,
  details: meetup.details ?? '',
  date: coerceDateToMinutesInterval(parseTimestamp(meetup.eventTime)),
  endDate: meetup.eventEndTime ? coerceDateToMinutesInterval(parseTimestamp(meetup.eventEndTime)) : undefined,
  location: readSavedLocation(meetup),
  // For invited people who are not going, the backend only sends the id.
  users: uniqBy(
    [...getGoingMembers(meetup), ...meetup.rsvpStatuses.map(({ userId }) => ({ id: userId, name: '' }))],
    ({ id }) => id,
  ),
  allInvited: meetup.allInvited ?? false,
  hostedByCommunityAmbassador: meetup.createdByCommunityAmbassador ?? false,
  quillmarLiveEvent: meetup.quillmarLiveEvent ?? null,
  discordChannelId: meetup.discordChannelId ?? undefined,
  commentsPermissions: meetup.commentsPermissions ?? CommentsPermission.ALL_INVITED,
})
