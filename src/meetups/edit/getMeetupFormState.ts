import { uniqBy } from 'es-toolkit'
import type { EventRendererEditEventForm_event$data } from '@/__generated__/EventRendererEditEventForm_event.graphql'
import type { PickerUser } from '@/clubs/members/PickerUser'
import { parseLocationString } from '@/core/geo/locationText'
import { parseTimestamp } from '@/core/time/parseTimestamp'
import type { PickedLocation } from '@/map/location-picker/PickedLocation'
import type { MeetupFormState } from '../form/MeetupFormState'

type Meetup = EventRendererEditEventForm_event$data

const toKnown = (coordinate: number | null | undefined) =>
  Number.isFinite(coordinate) ? (coordinate as number) : null

/** A place that was found by a search has a record of its own. Otherwise there may only be a name typed by the host. */
function getLocation({ place, location, address }: Meetup): PickedLocation | undefined {
  if (place) {
    const { name, formattedAddress, placeId, latitude, longitude } = place
    return {
      name: name ?? '',
      formattedAddress: formattedAddress ?? '',
      placeId: placeId ?? undefined,
      latitude: latitude ?? null,
      longitude: longitude ?? null,
    }
  }
  const coordinates = parseLocationString(location ?? '')
  const latitude = toKnown(coordinates.latitude)
  const longitude = toKnown(coordinates.longitude)
  const name = address ?? ''
  return name || latitude !== null ? { name, formattedAddress: name, latitude, longitude } : undefined
}

export const getGoingMembers = ({ members }: Meetup): PickerUser[] =>
  (members?.edges ?? []).map(({ node: { id, displayName, avatarUrl, username } }) => ({
    id,
    name: displayName ?? '',
    avatarUrl,
    username,
  }))

/** The form's first state. Fields that nobody changes are saved as they are here. */
export const getMeetupFormState = (meetup: Meetup): MeetupFormState => ({
  name: meetup.name,
  details: meetup.details ?? '',
  date: parseTimestamp(meetup.eventTime).toISOString(),
  endDate: meetup.eventEndTime ? parseTimestamp(meetup.eventEndTime).toISOString() : undefined,
  location: getLocation(meetup),
  // For invited people who are not going, the backend only sends the id.
  users: uniqBy(
    [...getGoingMembers(meetup), ...meetup.rsvpStatuses.map(({ userId }) => ({ id: userId, name: '' }))],
    ({ id }) => id,
  ),
  allInvited: meetup.allInvited,
  hostedByCommunityAmbassador: meetup.createdByCommunityAmbassador,
  quillmarLiveEvent: meetup.quillmarLiveEvent ?? null,
  discordChannelId: meetup.discordChannelId ?? undefined,
  commentsPermissions: meetup.commentsPermissions,
})
