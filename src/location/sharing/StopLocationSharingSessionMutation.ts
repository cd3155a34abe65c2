import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { StopLocationSharingSessionMutation as Mutation } from '@/__generated__/StopLocationSharingSessionMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

interface Input {
  sessionId: string
  /** Where it was shared with those who come to a meetup, and that is on screen. */
  requestEventOnResponse: boolean
}

/** Ends a share with those who come to a meetup, or with a club. */
export const StopLocationSharingSessionMutation = {
  commit: (environment: Environment, { sessionId, requestEventOnResponse }: Input) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation StopLocationSharingSessionMutation(
          $input: StopLocationSharingSessionInput!
          $requestEventOnResponse: Boolean!
        ) {
          stopLocationSharingSession(input: $input) {
            session {
              id
              isStopped
            }
            event @include(if: $requestEventOnResponse) {
              id
              ...EventRendererProvider_event
            }
          }
        }
      `,
      variables: { input: { sessionId }, requestEventOnResponse },
    }),
}
