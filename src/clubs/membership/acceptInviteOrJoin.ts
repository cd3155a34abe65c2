import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ClubCard_Query } from '@/__generated__/ClubCard_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { logError } from '@/core/reporting/logError'
import { AcceptClubInviteMutation } from './AcceptClubInviteMutation'
import { JoinClubMutation } from './JoinClubMutation'

async function findInvite(environment: Environment, clubId: string) {
  try {
    const { incomingPendingClubInvites } = await fetchData<ClubCard_Query>(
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
      {},
    )
    return incomingPendingClubInvites.find((invite) => invite.clubId === clubId)
  } catch (error) {
    logError('PENDING_CLUB_INVITES_QUERY', 'getPendingClubInvites', 'ClubCard', error)
  }
}

/**
 * Lets an invited person into a group, also into a private one. If the invitation was answered before, they join like
 * anybody else. `notificationId` names the notification that tells of it. Rejects with a message for the person.
 */
export async function acceptInviteOrJoin(environment: Environment, clubId: string, notificationId?: string) {
  const invite = await findInvite(environment, clubId)
  return invite
    ? AcceptClubInviteMutation.commit(environment, { ...invite, notificationId })
    : JoinClubMutation.commit(environment, { clubId })
}
