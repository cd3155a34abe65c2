import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { AcceptClubInviteMutation } from './AcceptClubInviteMutation'
import { findPendingClubInvite } from './findPendingClubInvite'
import { JoinClubMutation } from './JoinClubMutation'

/**
 * Lets an invited person into a group, even a private one. If the invitation was answered before, they join like
 * anybody else. `notificationId` is that of the notification about the invitation. Rejects with a message for the
 * person.
 */
export async function acceptInviteOrJoin(environment: Environment, clubId: string, notificationId?: string) {
  const invite = await findPendingClubInvite(
    environment,
    graphql`
      query ClubCard_Query {
        incomingPendingClubInvites {
          inviteId
          clubId
          senderId
        }
      }
    `,
    clubId,
  )
  return invite
    ? AcceptClubInviteMutation.commit(environment, { ...invite, notificationId })
    : JoinClubMutation.commit(environment, { clubId })
}
