import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UpdateGameProfilesMutation as Mutation,
  UpdateGameProfilesInput,
} from '@/__generated__/UpdateGameProfilesMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Changes who can see the games that the person plays. */
export const UpdateGameProfilesMutation = {
  commit: (environment: Environment, input: UpdateGameProfilesInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateGameProfilesMutation($input: UpdateGameProfilesInput!) {
          updateGameProfiles(input: $input) {
            gameProfiles {
              visibility
              id
            }
          }
        }
      `,
      variables: { input },
    }),
}
