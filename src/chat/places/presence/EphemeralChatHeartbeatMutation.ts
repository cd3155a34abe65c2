import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { EphemeralChatHeartbeatMutation as Mutation } from '@/__generated__/EphemeralChatHeartbeatMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Says that the person is still in their chat. Without `success`, the backend has already taken them out. */
export const EphemeralChatHeartbeatMutation = {
  commit: (environment: Environment) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation EphemeralChatHeartbeatMutation {
          ephemeralChatHeartbeat {
            success
          }
        }
      `,
      variables: {},
      rejectWith: 'error',
    }),
}
