import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { InviteToClubMutation as Mutation } from '@/__generated__/InviteToClubMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

const INVITES = 'outgoingPendingClubInvites'

export const InviteToClubMutation = {
  /** Invites somebody by a message. Rejects with the whole error, whose code says why. */
  commit: (environment: Environment, clubId: string, userId: string) =>
    mutate<Mutation>(environment, {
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
    }),
}
