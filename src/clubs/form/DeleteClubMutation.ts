import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteClubMutation as Mutation } from '@/__generated__/DeleteClubMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { isClubDeleted } from './isClubDeleted'

export const DeleteClubMutation = {
  commit: (environment: Environment, clubId: string) => {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteClubMutation($input: DeleteClubInput!) {
          deleteClub(input: $input) {
            me {
              id
            }
          }
        }
      `,
      variables: { input: { clubId } },
    })
    return verifyOnFailure(environment, answer, () => isClubDeleted(environment, clubId))
  },
}
