import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { StopDmLocationSharingSessionMutation as Mutation } from '@/__generated__/StopDmLocationSharingSessionMutation.graphql'
import { confirmAnswer } from '@/core/graphql/confirmAnswer'
import { mutate } from '@/core/graphql/mutate'
import { isShareOver } from './isShareOver'

/** Ends a location share, wherever it was started. */
export const StopDmLocationSharingSessionMutation = {
  commit: (environment: Environment, sessionId: string) => {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation StopDmLocationSharingSessionMutation($input: StopDmLocationSharingSessionInput!) {
          stopDmLocationSharingSession(input: $input) {
            session {
              id
              isStopped
            }
          }
        }
      `,
      variables: { input: { sessionId } },
    })
    return confirmAnswer(answer, () => isShareOver(environment, sessionId))
  },
}
