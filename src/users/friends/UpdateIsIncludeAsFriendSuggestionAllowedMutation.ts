import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UpdateIsIncludeAsFriendSuggestionAllowedMutation as Mutation,
  UpdateIsIncludeAsFriendSuggestionAllowedInput,
} from '@/__generated__/UpdateIsIncludeAsFriendSuggestionAllowedMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import type { SettingConfig } from '@/core/graphql/SettingSaver'

const mutation = graphql`
  mutation UpdateIsIncludeAsFriendSuggestionAllowedMutation(
    $input: UpdateIsIncludeAsFriendSuggestionAllowedInput!
  ) @raw_response_type {
    updateIsIncludeAsFriendSuggestionAllowed(input: $input) {
      success
      me {
        isIncludeAsFriendSuggestionAllowed
        id
      }
    }
  }
`

/** Saves whether the person is suggested to others as a friend. */
export const UpdateIsIncludeAsFriendSuggestionAllowedMutation = {
  configure: (
    userId: string,
    input: UpdateIsIncludeAsFriendSuggestionAllowedInput,
  ): SettingConfig<Mutation> => ({
    mutation,
    variables: { input },
    optimisticResponse: {
      updateIsIncludeAsFriendSuggestionAllowed: {
        success: true,
        me: { id: userId, isIncludeAsFriendSuggestionAllowed: input.isAllowed },
      },
    },
  }),

  commit: (environment: Environment, input: UpdateIsIncludeAsFriendSuggestionAllowedInput) =>
    mutate<Mutation>(environment, { mutation, variables: { input } }),
}
