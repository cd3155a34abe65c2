import type { Environment } from 'relay-runtime'
import { writeLocationString } from '@/core/geo/locationText'
import type { MeetupFormData } from '../form/MeetupFormData'
import { toMeetupInput } from '../form/toMeetupInput'
import { CreateActivityReminderMutation } from './CreateActivityReminderMutation'
import type { MeetupPlace } from './CreateEvent'
import { CreatePoiMeetupMutation } from './CreatePoiMeetupMutation'

export interface NewMeetup {
  draft: MeetupFormData
  photo: File | null
  /** The group that the meetup belongs to. */
  clubId: string | undefined
  place: MeetupPlace | undefined
}

/** Creates a meetup at a map object, or else in a group. Rejects with the backend's whole error. */
export async function createMeetup(environment: Environment, { draft, photo, clubId, place }: NewMeetup) {
  const input = toMeetupInput(draft)
  if (place) {
    const { dropId } = place
    const payload = await CreatePoiMeetupMutation.commit(environment, { ...input, clubId, dropId }, photo)
    return payload!.event
  }
  const payload = await CreateActivityReminderMutation.commit(
    environment,
    { ...input, clubId: clubId ?? '', location: writeLocationString(draft.location) },
    photo,
  )
  return payload!.event
}
