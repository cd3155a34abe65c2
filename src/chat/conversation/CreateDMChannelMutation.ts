import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateDMChannelMutation as Mutation } from '@/__generated__/CreateDMChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { getConversationListId } from '../list/getConversationListId'

interface Input {
  currentUserId: string
  userIds: string[]
}

export const CreateDMChannelMutation = {
  /** Finds or begins the conversation with these people. Rejects with the whole error, for its code. */
  commit: (environment: Environment, { currentUserId, userIds }: Input) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateDMChannelMutation($input: CreateDMChannelInput!, $connections: [ID!]!) {
          createDMChannel(input: $input) {
            channel @prependNode(connections: $connections, edgeTypeName: "ChannelEdge") {
              ...DmConnectionLoader_channel @relay(mask: false)
            }
          }
        }
      `,
      variables: {
        input: { name: '', userIds },
        connections: [getConversationListId(currentUserId)],
      },
      rejectWith: 'error',
    }),
}
