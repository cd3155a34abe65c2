import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeclineFriendInviteMutation as Mutation } from '@/__generated__/DeclineFriendInviteMutation.graphql'
import type { DeclineFriendInviteMutation_Query } from '@/__generated__/DeclineFriendInviteMutation_Query.graphql'
import { confirmAnswer } from '@/core/graphql/confirmAnswer'
import { fetchData } from '@/core/graphql/fetchData'
import { mutate } from '@/core/graphql/mutate'

async function isInvitationOver(environment: Environment, userId: string): Promise<boolean> {
  const { userById } = await fetchData<DeclineFriendInviteMutation_Query>(
    environment,
    graphql`
      query DeclineFriendInviteMutation_Query($userId: ID!) {
        userById(id: $userId) {
          hasFriendRequestedMe
        }
      }
    `,
    { userId },
  )
  return userById?.hasFriendRequestedMe === false
}

export const DeclineFriendInviteMutation = {
  commit(environment: Environment, input: Mutation['variables']['input']) {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeclineFriendInviteMutation($input: DeclineFriendInviteInput!) {
          declineFriendInvite(input: $input) {
            notification {
              id
              type
              metadata
            }
            user {
              isMyFriend
              hasPendingFriendInviteFromMe
              hasFriendRequestedMe
              id
            }
          }
        }
      `,
      variables: { input },
    })
    return confirmAnswer(environment, answer, () => isInvitationOver(environment, input.senderId))
  },
}
