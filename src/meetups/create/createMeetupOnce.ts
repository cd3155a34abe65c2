import { isEqual } from 'es-toolkit'
import type { Environment } from 'relay-runtime'
import { writeLocationString } from '@/core/geo/locationText'
import { EditEventMutation } from '../edit/EditEventMutation'
import { toMeetupInput } from '../form/toMeetupInput'
import { createMeetup, type NewMeetup } from './createMeetup'
import { findCreatedMeetup } from './findCreatedMeetup'

/**
 * Returns a function that creates a meetup, and can be called again after it has failed. If only the response was lost,
 * the meetup exists: then the next call makes no second one, but gives it what the person has changed since.
 */
export function createMeetupOnce(environment: Environment) {
  const tries: NewMeetup[] = []

  return async (meetup: NewMeetup) => {
    const { draft, photo, clubId } = meetup
    const created = tries.length > 0 && (await findCreatedMeetup(environment, tries, clubId))
    const isChanged = tries.some((earlier) => !isEqual(earlier, meetup))
    tries.push(meetup)
    if (!created) return createMeetup(environment, meetup)
    if (!isChanged) return created
    const payload = await EditEventMutation.commit(environment, {
      ...toMeetupInput(draft),
      userIds: [created.creator.id, ...draft.userIds],
      eventId: created.id,
      location: writeLocationString(draft.location),
      hasEventPhotoChanged: true,
      avatarFile: photo,
    })
    return payload!.event
  }
}
