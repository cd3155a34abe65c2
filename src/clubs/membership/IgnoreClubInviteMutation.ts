import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { IgnoreClubInviteMutation as Mutation } from '@/__generated__/IgnoreClubInviteMutation.graphql'
import type { IgnoreClubInviteMutation_Query } from '@/__generated__/IgnoreClubInviteMutation_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'

async function isInvitationOver(environment: Environment, inviteId: string): Promise<boolean> {
  const { incomingPendingClubInvites } = await fetchData<IgnoreClubInviteMutation_Query>(
    environment,
    graphql`
      query IgnoreClubInviteMutation_Query {
        incomingPendingClubInvites {
          inviteId
        }
      }
    `,
    {},
  )
  return incomingPendingClubInvites.every((invite) => invite.inviteId !== inviteId)
}

export const IgnoreClubInviteMutation = {
  commit(environment: Environment, input: Mutation['variables']['input']) {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation IgnoreClubInviteMutation($input: IgnoreClubInviteInput!) {
          ignoreClubInvite(input: $input) {
            notification {
              id
              metadata
              type
            }
          }
        }
      `,
      variables: { input },
    })
    return verifyOnFailure(environment, answer, () => isInvitationOver(environment, input.inviteId))
  },
}
