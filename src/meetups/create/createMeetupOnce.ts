import type { Environment } from 'relay-runtime'
import { writeLocationString } from '@/core/geo/locationText'
import { createOnce } from '@/core/graphql/createOnce'
import type { MeetupToRemindOf } from '@/location/background/BackgroundLocationContext'
import { EditEventMutation } from '../edit/EditEventMutation'
import { toMeetupInput } from '../form/toMeetupInput'
import { createMeetup, type NewMeetup } from './createMeetup'
import { findCreatedMeetup } from './findCreatedMeetup'

/** Returns a function that creates a meetup. After a failure it can be called again. */
export const createMeetupOnce = (environment: Environment) =>
  createOnce({
    find: (tries: readonly NewMeetup[], { clubId }) => findCreatedMeetup(environment, tries, clubId),
    create: (meetup): Promise<MeetupToRemindOf> => createMeetup(environment, meetup),
    async update(created, { draft, photo }) {
      const payload = await EditEventMutation.commit(environment, {
        ...toMeetupInput(draft),
        userIds: [created.creator.id, ...draft.userIds],
        eventId: created.id,
        location: writeLocationString(draft.location),
        hasEventPhotoChanged: true,
        avatarFile: photo,
      })
      return payload!.event
    },
  })
