import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UpdateAcceptedDisclaimersMutation as Mutation } from '@/__generated__/UpdateAcceptedDisclaimersMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UpdateAcceptedDisclaimersMutation = {
  /** Records which guidelines the person agrees to. What is left out stays as it is. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateAcceptedDisclaimersMutation($input: UpdateAcceptedDisclaimersInput!) {
          updateAcceptedDisclaimers(input: $input) {
            me {
              acceptedDisclaimers {
                DM
                groupDM
              }
            }
          }
        }
      `,
      variables: { input },
    }),
}
