import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreatePoiMeetupMutation as Mutation } from '@/__generated__/CreatePoiMeetupMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { buildSingleUploadable } from '@/core/graphql/uploadables'
import { GameCode } from '@/core/tables/GameCode'
import { addNewMeetup } from './addNewMeetup'

type Input = Omit<Mutation['variables']['input'], 'avatarFile' | 'game'>

/** Creates a meetup at a map object. */
export const CreatePoiMeetupMutation = {
  /** Rejects with the whole error, whose codes say which contents were refused. */
  commit: (environment: Environment, input: Input, avatarFile: File | null) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreatePoiMeetupMutation($input: CreatePoiEventInput!) {
          createPoiMeetup(input: $input) {
            event {
              id
              name
              location
              eventTime
              eventEndTime
              # What the list of the person's own meetups needs to filter, open and draw it.
              game
              club {
                id
              }
              ...MeetupSection_events
              ...EventCard_event
            }
          }
        }
      `,
      variables: { input: { ...input, avatarFile: null, game: GameCode.MRL } },
      uploadables: buildSingleUploadable(avatarFile, 'input.avatarFile'),
      updater(store, response) {
        const event = response?.createPoiMeetup?.event
        if (event) addNewMeetup(store, event.id)
      },
      rejectWith: 'error',
    }),
}
