import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UpdateIsIncludeAsFriendSuggestionAllowedMutation as Mutation } from '@/__generated__/UpdateIsIncludeAsFriendSuggestionAllowedMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Decides whether others get the person recommended as a friend. */
export const UpdateIsIncludeAsFriendSuggestionAllowedMutation = {
  commit: (environment: Environment, input: { isAllowed: boolean }) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateIsIncludeAsFriendSuggestionAllowedMutation(
          $input: UpdateIsIncludeAsFriendSuggestionAllowedInput!
        ) {
          updateIsIncludeAsFriendSuggestionAllowed(input: $input) {
            success
            me {
              isIncludeAsFriendSuggestionAllowed
              id
            }
          }
        }
      `,
      variables: { input },
    }),
}
