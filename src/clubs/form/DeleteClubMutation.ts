import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteClubMutation as Mutation } from '@/__generated__/DeleteClubMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { isClubDeleted } from './isClubDeleted'

export const DeleteClubMutation = {
  commit: (environment: Environment, clubId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteClubMutation($input: DeleteClubInput!) {
          deleteClub(input: $input) {
            me {
              id
              ...ClubListForLayoutV2_me
            }
          }
        }
      `,
      variables: { input: { clubId } },
    }).catch(async (failure) => {
      // Only the response was lost.
      if (!(await isClubDeleted(environment, clubId))) throw failure
    }),
}
