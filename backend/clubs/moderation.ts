import { GraphQLErrorCode } from '../../src/core/graphql/GraphQLErrorCode'
import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { findUser } from '../accounts/accounts'
import type { Person } from '../accounts/people'
import { publishPunishment } from '../accounts/publishPunishment'
import { requireUser } from '../accounts/requireUser'
import { toUserConnection } from '../accounts/toUserConnection'
import { forgetMentions } from '../chat/unread'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import { removeGuest } from '../meetups/attendance'
import type { Context } from '../subject'
import type { BackendData } from '../subjects'
import {
  type Club,
  type GivenRole,
  getClubPermissions,
  getClubRank,
  getRole,
  ROLE_NAMES,
  topicOfClub,
} from './Club'
import { findOpenClub, getClub } from './findClub'
import { isMember, removeMember } from './findMembers'
import { publishClubChange } from './publishClubChange'

interface Target {
  clubId: string
  userId: string
}

const refuse = () =>
  new Refusal('You may not do that here', { code: GraphQLErrorCode.INSUFFICIENT_PERMISSIONS })

/** Somebody the caller may act on: the caller has the permission, and outranks them where ranks count. */
function getTarget(context: Context, { clubId, userId }: Target, permission: string, needsRank = true) {
  const me = requireUser(context)
  const club = getClub(context, clubId)
  const user = findUser(context.data.accounts, userId)
  if (!user) throw new Refusal('There is no such player')
  const isAllowed = getClubPermissions(club, me.id).includes(permission)
  const outranks = me.isSuperAdmin || getClubRank(club, me.id) < getClubRank(club, user.id)
  if (!isAllowed || (needsRank && !outranks)) throw refuse()
  return { club, user }
}

const idOfRole = ({ id }: Club, name: string) => `${id}-${name}`

const toRole = (club: Club, name: string) => ({ id: idOfRole(club, name), name })

function takeRole(context: Context, target: Target, role: GivenRole) {
  const { club, user } = getTarget(context, target, 'MANAGE_ROLES')
  if (club.roles.get(user.id) === role) club.roles.delete(user.id)
  publishClubChange(context.data, club)
  return { user }
}

/** A mark of a community programme stays only with a club whose owner belongs to one. */
const isCommunityHost = ({ badges }: BackendData, { id }: Person) => badges.get(id).badges.length > 0

export const moderationFields: Fields = {
  Mutation: {
    assignRolesToUser(_source, { input }, context) {
      const { club, user } = getTarget(context, input, 'MANAGE_ROLES')
      const role = ROLE_NAMES.find((name) => input.roleIds.includes(idOfRole(club, name)))
      if (!role || role === 'Owner') throw new Refusal('There is no such role to give')
      if (!isMember(club, user.id, context.data)) throw new Refusal('This player is not in the group')
      club.roles.set(user.id, role)
      publishClubChange(context.data, club)
      return { user, success: true }
    },
    removeAdminRole: (_source, { input }, context) => takeRole(context, input, 'Admin'),
    removeChatModeratorRole: (_source, { input }, context) => takeRole(context, input, 'Chat Moderator'),
    banUser(_source, { input }, context) {
      const { realtime } = context.data
      if (getRole(getClub(context, input.clubId), input.userId) === 'Owner')
        throw new Refusal('Somebody else has to own the group first', {
          code: GraphQLErrorCode.MUST_TRANSFER_OWNERSHIP,
        })
      const { club, user } = getTarget(context, input, 'MANAGE_BANS')
      // If the response was lost and the app asks again, the person is banned already.
      if (club.bannedIds.includes(user.id)) return { user, success: true }
      // This comes first, since they hear nothing more from the club afterwards.
      realtime.publish(topicOfClub(club), PushJsonAction.BAN, { clubId: club.id, bannedUserId: user.id })
      removeGuest(context.data, club.id, user.id)
      if (isMember(club, user.id, context.data)) removeMember(club, user.id, context.data)
      club.bannedIds.push(user.id)
      forgetMentions(context.data, club.channels, [user.id])
      publishClubChange(context.data, club)
      return { user, success: true }
    },
    unbanUser(_source, { input }, context) {
      const { club, user } = getTarget(context, input, 'MANAGE_BANS', false)
      club.bannedIds = club.bannedIds.filter((id) => id !== user.id)
      publishClubChange(context.data, club)
      return { user, success: true }
    },
    transferClubOwnership(_source, { input }, context) {
      const { club, user } = getTarget(context, input, 'TRANSFER_OWNERSHIP', false)
      if (!isMember(club, user.id, context.data)) throw new Refusal('This player is not in the group')
      if (club.creatorId && club.creatorId !== user.id) club.roles.set(club.creatorId, 'Admin')
      club.creatorId = user.id
      club.roles.delete(user.id)
      if (!club.memberIds.includes(user.id)) {
        removeMember(club, user.id, context.data)
        club.memberIds.push(user.id)
      }
      if (!isCommunityHost(context.data, user)) club.badgeGrants = []
      publishClubChange(context.data, club)
      return { club }
    },
    suspendUserUntilExpiration(_source, { input }, context) {
      if (!requireUser(context).isSuperAdmin) throw refuse()
      const user = findUser(context.data.accounts, input.userId)
      if (!user || !(Date.parse(input.expirationTime) > Date.now())) throw new Refusal('Nobody to suspend')
      // The others never sign in.
      if (context.data.accounts.people.includes(user)) {
        const former = { ...user }
        user.suspension = { until: input.expirationTime }
        publishPunishment(context.data, user, former)
      }
      return { user, success: true }
    },
  },
  Club: {
    roles: (club: Club) => ROLE_NAMES.map((name) => toRole(club, name)),
    amIBanned: ({ bannedIds }: Club, _args, { caller }) => bannedIds.includes(caller?.id ?? ''),
    bannedUsers(club: Club, page, context) {
      const isAllowed = getClubPermissions(club, context.caller?.id ?? '').includes('MANAGE_BANS')
      const { accounts } = context.data
      return toUserConnection(
        isAllowed ? club.bannedIds.flatMap((id) => findUser(accounts, id) ?? []) : [],
        page,
      )
    },
  },
  User: {
    clubRoles({ id }: Person, { clubId }, context) {
      const club = findOpenClub(context, clubId)
      const role = club && getRole(club, id)
      return role ? [toRole(club, role)] : []
    },
    clubRank({ id }: Person, { clubId }, context) {
      const club = findOpenClub(context, clubId)
      return club && getClubRank(club, id)
    },
  },
}
