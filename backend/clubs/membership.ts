import { randomUUID } from 'node:crypto'
import { isEqual } from 'es-toolkit'
import { GraphQLErrorCode } from '../../src/core/graphql/GraphQLErrorCode'
import { findUser } from '../accounts/accounts'
import type { Person } from '../accounts/people'
import { requireUser } from '../accounts/requireUser'
import { getWritableChannel } from '../chat/getWritableChannel'
import { postMessage } from '../chat/messages/postMessage'
import { writeMessage } from '../chat/messages/StoredMessage'
import { findUnwilling, openConversation } from '../chat/openConversation'
import { shareInto } from '../chat/shareInto'
import { forgetMentions } from '../chat/unread'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import { toConnection } from '../graphql/toConnection'
import { pictureUrl } from '../images/images'
import { addNotification } from '../notifications/addNotification'
import type { Context } from '../subject'
import type { BackendData } from '../subjects'
import { hasBlocked } from '../users/blocks/hasBlocked'
import { type Club, getRole } from './Club'
import type { PendingClubInvite } from './clubMembers'
import { endInvites } from './endInvites'
import {
  canLookInto,
  canSeeClub,
  findClub,
  findOpenClub,
  findVisibleClub,
  getClub,
  getClubOfMember,
} from './findClub'
import { isMember, removeMember } from './findMembers'
import { publishClubChange, publishNewMembership } from './publishClubChange'

const LEVELS = ['all', 'mentions', 'none', 'unset']

/** The clubs that somebody is in, sorted by name. */
const findClubsOf = (data: BackendData, personId: string): Club[] =>
  data.clubs.filter((club) => isMember(club, personId, data)).toSorted((a, b) => a.name.localeCompare(b.name))

function letIn({ data }: Context, club: Club, { id }: Person): void {
  if (club.bannedIds.includes(id))
    throw new Refusal('You are banned from this group', {
      code: GraphQLErrorCode.USER_BANNED_FROM_CLUB,
      display: true,
    })
  endInvites(data, ({ recipientId, clubId }) => recipientId === id && clubId === club.id, 'accepted')
  if (club.memberIds.includes(id)) return
  club.memberIds.push(id)
  // A club that only exists on the map is added to the list of clubs when somebody joins it.
  if (!data.clubs.includes(club)) data.clubs.push(club)
  publishClubChange(data, club)
  publishNewMembership(data, id)
}

const findNotification = ({ notifications }: BackendData, me: Person, notificationId?: string | null) =>
  notifications.get(me.id).received.find(({ id }) => id === notificationId)

export const membershipFields: Fields = {
  Query: {
    orderedMemberOf(_source, _args, context) {
      const me = requireUser(context)
      const { clubOrder } = context.data.clubMembers.byPerson.get(me.id)
      const placeOf = ({ id }: Club) => (clubOrder.includes(id) ? clubOrder.indexOf(id) : clubOrder.length)
      return findClubsOf(context.data, me.id)
        .filter((club) => canSeeClub(club, me))
        .sort((a, b) => placeOf(a) - placeOf(b))
        .map((club) => ({ __typename: 'ClubOrder', club }))
    },
    validClubInvitees(_source, { clubId }, context) {
      const club = getClubOfMember(context, clubId)
      const { accounts, friends } = context.data
      return friends.byPerson
        .get(requireUser(context).id)
        .friendIds.filter((id) => !isMember(club, id, context.data) && !club.bannedIds.includes(id))
        .flatMap((id) => findUser(accounts, id) ?? [])
        .map((user) => ({ userId: user.id, username: user.username, displayName: user.displayName, user }))
    },
    incomingPendingClubInvites: (_source, _args, context) =>
      context.data.clubMembers.invites.filter(({ recipientId }) => recipientId === requireUser(context).id),
    outgoingPendingClubInvites: (_source, _args, context) =>
      context.data.clubMembers.invites.filter(({ senderId }) => senderId === requireUser(context).id),
  },
  InviteeListEntry: {
    avatarUrl: ({ user }: { user: Person }, _args, context) => pictureUrl(context, user.portrait),
  },
  Mutation: {
    joinClub(_source, { input }, context) {
      const me = requireUser(context)
      const club = getClub(context, input.clubId)
      if (club.isPrivate && !club.memberIds.includes(me.id))
        throw new Refusal('This group is only for those who are invited', { display: true })
      letIn(context, club, me)
      return { me, club }
    },
    acceptClubInvite(_source, { input }, context) {
      const me = requireUser(context)
      const { inviteId, senderId, clubId, notificationId } = input
      const invite = { inviteId, senderId, clubId, recipientId: me.id }
      const club = findClub(context.data, clubId)
      // If the response was lost and the app asks again, the person is in already.
      const isInvited = context.data.clubMembers.invites.some((known) => isEqual(known, invite))
      if (!club || club.hasLegalHold || !(isInvited || club.memberIds.includes(me.id)))
        throw new Refusal('There is no such invitation')
      letIn(context, club, me)
      return { club, notification: findNotification(context.data, me, notificationId) }
    },
    ignoreClubInvite(_source, { input }, context) {
      const me = requireUser(context)
      const isMeant = ({ inviteId, recipientId }: PendingClubInvite) =>
        inviteId === input.inviteId && recipientId === me.id
      // An invitation that is answered already keeps its answer.
      endInvites(context.data, isMeant, 'declined')
      return { notification: findNotification(context.data, me, input.notificationId) }
    },
    leaveClub(_source, { input }, context) {
      const me = requireUser(context)
      const club = findClub(context.data, input.clubId)
      if (club && getRole(club, me.id) === 'Owner')
        throw new Refusal('Somebody else has to own the group first', {
          code: GraphQLErrorCode.MUST_TRANSFER_OWNERSHIP,
        })
      // If the response was lost and the app asks again, the person has left already.
      if (club?.memberIds.includes(me.id)) {
        // This comes first, since their other devices hear nothing more from a private club afterwards.
        publishClubChange(context.data, club)
        removeMember(club, me.id, context.data)
        forgetMentions(context.data, club.channels, [me.id])
      }
      return { me, club: findVisibleClub(context, input.clubId) }
    },
    inviteToClub(_source, { input }, context) {
      const me = requireUser(context)
      const club = getClubOfMember(context, input.clubId)
      const { accounts, clubMembers } = context.data
      const recipient = findUser(accounts, input.recipientId)
      if (!recipient || hasBlocked(context.data, recipient.id, me.id))
        throw new Refusal('There is nobody to invite')
      if (club.bannedIds.includes(recipient.id))
        throw new Refusal('The group has banned this player', {
          code: GraphQLErrorCode.USER_BANNED_FROM_CLUB,
        })
      if (isMember(club, recipient.id, context.data)) throw new Refusal('This player is in the group already')
      const parts = { senderId: me.id, recipientId: recipient.id, clubId: club.id }
      const known = clubMembers.invites.find((invite) => isEqual({ ...invite, ...parts }, invite))
      const invite = known ?? { inviteId: randomUUID(), ...parts }
      if (!known) {
        clubMembers.invites.push(invite)
        addNotification(context.data, recipient.id, 'club_invite_received', me.id, {
          clubId: club.id,
          clubName: club.name,
          pendingClubInviteId: invite.inviteId,
        })
        if (input.viaDirectMessage && !findUnwilling(context.data, me.id, [recipient.id]).length) {
          const { id } = openConversation(context.data, [me.id, recipient.id])
          postMessage(context, id, me.id, writeMessage('', createInvitation(club)))
        }
      }
      return { clubInvite: { club }, pendingClubInvite: invite }
    },
    inviteGroupToClub(_source, { input }, context) {
      const club = getClubOfMember(context, input.clubId)
      if (club.isPrivate) throw new Refusal('Only people can be invited to a private group')
      for (const id of input.channelIds) {
        const { club: other } = getWritableChannel(context, id)
        if (!other || other === club) throw new Refusal('This is no channel of another group')
      }
      return shareInto(context, input.channelIds, createInvitation(club))
    },
    orderClubs(_source, { input }, context) {
      const me = requireUser(context)
      const mine = findClubsOf(context.data, me.id).map(({ id }) => id)
      const ids = input.entries.map(({ clubId }: { clubId: string }) => clubId)
      context.data.clubMembers.byPerson.get(me.id).clubOrder = ids.filter((id: string) => mine.includes(id))
      return { success: true }
    },
    updateUserClubSetting(_source, { input }, context) {
      const me = requireUser(context)
      const { clubId, notificationSetting, isMuted } = input
      const club = getClubOfMember(context, clubId)
      if (!LEVELS.includes(notificationSetting)) throw new Refusal('There is no such level')
      context.data.clubMembers.byPerson.get(me.id).clubSettings[clubId] = { notificationSetting, isMuted }
      return { club }
    },
  },
  User: {
    memberOf({ id }: Person, { first, after, filterById }, { data, caller }) {
      const clubs = findClubsOf(data, id).filter(
        (club) => canLookInto(club, caller) && (!filterById || filterById.includes(club.id)),
      )
      return toConnection(clubs, { first: first ?? clubs.length, after })
    },
    isMember({ id }: Person, { clubId }, context) {
      const club = findOpenClub(context, clubId)
      return club !== null && isMember(club, id, context.data)
    },
    publicClubs: ({ id }: Person, { gameId }, { data, caller }) =>
      findClubsOf(data, id).filter(
        (club) => !club.isPrivate && canLookInto(club, caller) && (!gameId || club.game === gameId),
      ),
  },
  Club: {
    amIMember: ({ memberIds }: Club, _args, { caller }) => memberIds.includes(caller?.id ?? ''),
    userSettings: ({ id }: Club, _args, { data, caller }) =>
      caller &&
      (data.clubMembers.byPerson.get(caller.id).clubSettings[id] ?? {
        notificationSetting: 'unset',
        isMuted: false,
      }),
  },
}

/** The chat message for an invitation. The app requests the club itself. */
const createInvitation = ({ id, name, isPrivate }: Club) => ({
  messageType: 'club-invitation' as const,
  metadata: {
    invitationClubId: id,
    invitationClubName: name,
    invitationClubVisibility: isPrivate ? 'private' : 'public',
  },
})
