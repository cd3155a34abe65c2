import { graphql } from 'react-relay'
import type { UpdateMessageRequestAllowedMutation as Mutation } from '@/__generated__/UpdateMessageRequestAllowedMutation.graphql'
import type { MutateConfig } from '@/core/graphql/mutate'

/** Decides whether people who are no friends may write to the person. */
export const UpdateMessageRequestAllowedMutation = {
  configure: (userId: string, isAllowed: boolean): MutateConfig<Mutation> => ({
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
