import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateLinkMutation as Mutation } from '@/__generated__/CreateLinkMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const CreateLinkMutation = {
  /** Resolves with a short link to the meetup. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateLinkMutation($input: CreateLinkInput!) {
          createLink(input: $input) {
            link {
              url
            }
          }
        }
      `,
      variables: { input },
      disableMutationInvalidation: true,
    }),
}
