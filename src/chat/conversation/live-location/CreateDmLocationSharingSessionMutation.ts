import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateDmLocationSharingSessionMutation as Mutation } from '@/__generated__/CreateDmLocationSharingSessionMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

interface Input {
  channelId: string
  latitude: number
  longitude: number
}

/** Shares the person's live location with a conversation, where the backend posts a message about it. */
export const CreateDmLocationSharingSessionMutation = {
  commit: (environment: Environment, { channelId, latitude, longitude }: Input) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateDmLocationSharingSessionMutation($input: CreateDmLocationSharingSessionInput!) {
          createDmLocationSharingSession(input: $input) {
            me {
              id
              location
            }
            channel {
              id
              activeLocationSharingSessions {
                id
                user {
                  id
                }
              }
              ...DMLocationShareButton_channel
            }
          }
        }
      `,
      variables: { input: { channelId, location: `[${longitude}, ${latitude}]` } },
      pushedFields: ['isStopped'],
    }),
}
