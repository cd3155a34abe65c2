import { partition } from 'es-toolkit'
import { publishNotifications } from '../notifications/addNotification'
import type { BackendData } from '../subjects'
import type { PendingClubInvite } from './clubMembers'

/**
 * Ends open invitations to clubs. Each one's notification then shows how the person has answered or, without an answer,
 * that the invitation no longer exists.
 */
export function endInvites(
  data: BackendData,
  isMeant: (invite: PendingClubInvite) => boolean,
  status?: 'accepted' | 'declined',
): void {
  const [ended, open] = partition(data.clubMembers.invites, isMeant)
  data.clubMembers.invites = open
  for (const { inviteId, recipientId } of ended) {
    const { received } = data.notifications.get(recipientId)
    const notification = received.find(({ metadata }) => metadata?.pendingClubInviteId === inviteId)
    if (!notification) continue
    notification.metadata = {
      ...notification.metadata,
      ...(status ? { status } : { pendingClubInviteId: '' }),
    }
    publishNotifications(data, recipientId)
  }
}
