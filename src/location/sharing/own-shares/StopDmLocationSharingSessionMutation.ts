import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { StopDmLocationSharingSessionMutation as Mutation } from '@/__generated__/StopDmLocationSharingSessionMutation.graphql'
import { confirmAnswer } from '@/core/graphql/confirmAnswer'
import { mutate } from '@/core/graphql/mutate'
import { isShareOver } from './isShareOver'

const mutation = graphql`
  mutation StopDmLocationSharingSessionMutation($input: StopDmLocationSharingSessionInput!) {
    stopDmLocationSharingSession(input: $input) {
      session {
        id
        isStopped
      }
    }
  }
`

/** Ends a location share, wherever it was started. */
export const StopDmLocationSharingSessionMutation = {
  mutation,
  commit: (environment: Environment, sessionId: string) => {
    const answer = mutate<Mutation>(environment, {
      mutation,
      variables: { input: { sessionId } },
    })
    return confirmAnswer(answer, () => isShareOver(environment, sessionId))
  },
}
