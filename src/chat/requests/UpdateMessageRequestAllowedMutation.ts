import { graphql } from 'react-relay'
import type { UpdateMessageRequestAllowedMutation as Mutation } from '@/__generated__/UpdateMessageRequestAllowedMutation.graphql'
import type { SettingConfig } from '@/core/graphql/SettingSaver'

/** Sets whether people who are not friends may write to the person. */
export const UpdateMessageRequestAllowedMutation = {
  configure: (userId: string, isAllowed: boolean): SettingConfig<Mutation> => ({
    mutation: graphql`
      mutation UpdateMessageRequestAllowedMutation($input: UpdateMessageRequestAllowedInput!)
      @raw_response_type {
        updateMessageRequestAllowed(input: $input) {
          success
          me {
            id
            isMessageRequestAllowed
          }
        }
      }
    `,
    variables: { input: { isAllowed } },
    optimisticResponse: {
      updateMessageRequestAllowed: {
        success: true,
        me: { id: userId, isMessageRequestAllowed: isAllowed },
      },
    },
  }),
}
