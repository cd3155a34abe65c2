import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AppealContentViolationMutation as Mutation } from '@/__generated__/AppealContentViolationMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const AppealContentViolationMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation AppealContentViolationMutation($input: AppealContentInput!) {
          appealContentViolation(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    }),
}
