import { ByPerson } from '../ByPerson'
import type { Subject } from '../subject'

interface MemberOfClubs {
  /** The ids of the person's clubs in the order that they have chosen. */
  clubOrder: string[]
  clubSettings: Record<string, { notificationSetting: string; isMuted: boolean }>
}

/** An invitation that nobody has answered yet. */
export interface PendingClubInvite {
  inviteId: string
  senderId: string
  recipientId: string
  clubId: string
}

interface ClubMembers {
  byPerson: ByPerson<MemberOfClubs>
  invites: PendingClubInvite[]
}

/** What people have chosen for their clubs, and whom they have invited. */
export const clubMembers: Subject<ClubMembers> = {
  createData: () => ({
    byPerson: new ByPerson<MemberOfClubs>(() => ({ clubOrder: [], clubSettings: {} })),
    invites: [
      { inviteId: 'greta-to-night-owls', senderId: 'bruno', recipientId: 'greta', clubId: 'night-owls' },
      {
        inviteId: 'ivo-to-lantern-society',
        senderId: 'bruno',
        recipientId: 'ivo',
        clubId: 'lantern-society',
      },
    ],
  }),
}
