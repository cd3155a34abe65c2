import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateActivityReminderMutation as Mutation } from '@/__generated__/CreateActivityReminderMutation.graphql'
import { getActiveFeedId } from '@/clubs/feed/getActiveFeedId'
import { mutate } from '@/core/graphql/mutate'
import { buildSingleUploadable } from '@/core/graphql/uploadables'
import { addNewMeetup } from './addNewMeetup'

type Input = Omit<Mutation['variables']['input'], 'avatarFile' | 'coverPhotoUrl'>

/** Makes a meetup of a group. It stands first in what the group has planned. */
export const CreateActivityReminderMutation = {
  /** Fails with the whole error: its codes say what is wrong with the contents. */
  commit: (environment: Environment, input: Input, avatarFile: File | null) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateActivityReminderMutation(
          $input: CreateActivityReminderInput!
          $clubId: ID!
          $connections: [ID!]!
        ) {
          createActivityReminder(input: $input) {
            event @prependNode(connections: $connections, edgeTypeName: "StoryEdge") {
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
              ...ClubActivityFeedActiveConnectionLoader_event @arguments(clubId: $clubId)
            }
          }
        }
      `,
      variables: {
        input: { ...input, avatarFile: null, coverPhotoUrl: '' },
        clubId: input.clubId,
        connections: [getActiveFeedId(input.clubId)],
      },
      uploadables: buildSingleUploadable(avatarFile, 'input.avatarFile'),
      updater(store, response) {
        const event = response?.createActivityReminder?.event
        if (event) addNewMeetup(store, event.id)
      },
      rejectWith: 'error',
    }),
}
