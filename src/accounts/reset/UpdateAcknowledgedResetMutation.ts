import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UpdateAcknowledgedResetMutation as Mutation,
  UpdateAcknowledgedResetInput,
} from '@/__generated__/UpdateAcknowledgedResetMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UpdateAcknowledgedResetMutation = {
  commit: (environment: Environment, input: UpdateAcknowledgedResetInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateAcknowledgedResetMutation($input: UpdateAcknowledgedResetInput!) {
          updateAcknowledgedReset(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    }),
}
