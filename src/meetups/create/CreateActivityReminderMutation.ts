import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateActivityReminderMutation as Mutation } from '@/__generated__/CreateActivityReminderMutation.graphql'
import { getActiveFeedId } from '@/clubs/feed/getActiveFeedId'
import { mutate } from '@/core/graphql/mutate'
import { buildSingleUploadable } from '@/core/graphql/uploadables'
import { addNewMeetup } from './addNewMeetup'

type Input = Omit<Mutation['variables']['input'], 'avatarFile' | 'coverPhotoUrl'>

/** Creates a meetup of a group and puts it first in the group's list. */
export const CreateActivityReminderMutation = {
  /** Rejects with the whole error, whose codes say which contents were refused. */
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
              # What the list of the person's own meetups needs to filter, open and draw it.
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
