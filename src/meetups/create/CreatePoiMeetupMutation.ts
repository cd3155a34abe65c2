import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreatePoiMeetupMutation as Mutation } from '@/__generated__/CreatePoiMeetupMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { buildSingleUploadable } from '@/core/graphql/uploadables'
import { GameCode } from '@/core/tables/GameCode'
import { addNewMeetup } from './addNewMeetup'

type Input = Omit<Mutation['variables']['input'], 'avatarFile' | 'game'>

/** Makes a meetup at an object of the map. */
export const CreatePoiMeetupMutation = {
  /** Fails with the whole error: its codes say what is wrong with the contents. */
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
              # The person's own list chooses, opens and draws it by these.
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
