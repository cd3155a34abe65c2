import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AcknowledgeContentViolationMutation as Mutation } from '@/__generated__/AcknowledgeContentViolationMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const AcknowledgeContentViolationMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation AcknowledgeContentViolationMutation($input: AcknowledgeContentViolationInput!) {
          acknowledgeContentViolation(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    }),
}
