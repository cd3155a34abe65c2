import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { StopLocationSharingSessionMutation as Mutation } from '@/__generated__/StopLocationSharingSessionMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { isShareOver } from './isShareOver'

const mutation = graphql`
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
`

interface Input {
  sessionId: string
  /** True if the location was shared with a meetup that is on screen: the response then includes the meetup. */
  requestEventOnResponse: boolean
}

/** Ends a share with the guests of a meetup, or with a club. Until then, they see the person, so it tries twice. */
export const StopLocationSharingSessionMutation = {
  commit: (environment: Environment, { sessionId, requestEventOnResponse }: Input) => {
    const stop = () =>
      mutate<Mutation>(environment, {
        mutation,
        variables: { input: { sessionId }, requestEventOnResponse },
      })
    return verifyOnFailure(environment, stop().catch(stop), () => isShareOver(environment, sessionId))
  },
}
