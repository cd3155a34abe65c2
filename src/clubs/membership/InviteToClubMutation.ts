import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { InviteToClubMutation as Mutation } from '@/__generated__/InviteToClubMutation.graphql'
import type { InviteToClubMutation_Query } from '@/__generated__/InviteToClubMutation_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'

const INVITES = 'outgoingPendingClubInvites'

/** Several people are invited at once, and any of the responses may be lost. */
async function isInvited(environment: Environment, clubId: string, userId: string): Promise<boolean> {
  const { outgoingPendingClubInvites } = await fetchData<InviteToClubMutation_Query>(
    environment,
    graphql`
      query InviteToClubMutation_Query {
        outgoingPendingClubInvites {
          recipientId
          clubId
        }
      }
    `,
    {},
    { asksAgain: true },
  )
  return outgoingPendingClubInvites.some(
    (invite) => invite.clubId === clubId && invite.recipientId === userId,
  )
}

export const InviteToClubMutation = {
  /** Invites somebody with a message. Rejects with the whole error, whose code says why. */
  commit(environment: Environment, clubId: string, userId: string) {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation InviteToClubMutation($input: InviteToClubInput!) {
          inviteToClub(input: $input) {
            clubInvite {
              club {
                id
              }
            }
            pendingClubInvite {
              inviteId
              senderId
              recipientId
              clubId
            }
          }
        }
      `,
      variables: { input: { clubId, recipientId: userId, viaDirectMessage: true } },
      rejectWith: 'error',
      updater(store) {
        const root = store.getRoot()
        const known = root.getLinkedRecords(INVITES)
        const invite = store.getRootField('inviteToClub')?.getLinkedRecord('pendingClubInvite')
        if (known && invite) root.setLinkedRecords([...known, invite], INVITES)
      },
    })
    return verifyOnFailure(environment, answer, () => isInvited(environment, clubId, userId))
  },
}
