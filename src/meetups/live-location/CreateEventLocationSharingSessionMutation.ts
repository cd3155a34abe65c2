import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateEventLocationSharingSessionMutation as Mutation } from '@/__generated__/CreateEventLocationSharingSessionMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Starts sharing the host's live location with the guests. */
export const CreateEventLocationSharingSessionMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateEventLocationSharingSessionMutation($input: CreateEventLocationSharingSessionInput!) {
          createEventLocationSharingSession(input: $input) {
            me {
              id
              location
            }
            event {
              id
              hostLocationSharingSession {
                id
              }
              ...EventRendererProvider_event
            }
          }
        }
      `,
      variables: { input },
      pushedFields: ['isStopped'],
    }),
}
