import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { StopDmLocationSharingSessionMutation as Mutation } from '@/__generated__/StopDmLocationSharingSessionMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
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

/** Ends a location share, wherever it was started. Until then, others see the person, so it tries twice. */
export const StopDmLocationSharingSessionMutation = {
  mutation,
  commit: (environment: Environment, sessionId: string) => {
    const stop = () => mutate<Mutation>(environment, { mutation, variables: { input: { sessionId } } })
    return verifyOnFailure(environment, stop().catch(stop), () => isShareOver(environment, sessionId))
  },
}
