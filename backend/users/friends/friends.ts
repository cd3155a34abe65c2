import { FriendRecommendationReason } from '../../../src/users/friends/FriendRecommendationReason'
import { findUser } from '../../accounts/accounts'
import type { Person } from '../../accounts/people'
import { requireUser } from '../../accounts/requireUser'
import { selfOnly } from '../../accounts/selfOnly'
import type { ByPerson } from '../../ByPerson'
import { Refusal } from '../../graphql/Refusal'
import { toConnection } from '../../graphql/toConnection'
import { pictureUrl } from '../../images/images'
import type { Context, Subject } from '../../subject'
import type { BackendData } from '../../subjects'
import { areBlocked } from '../blocks/areBlocked'
import { matchesName } from '../game-profiles/hunters'
import { countFriends } from './countFriends'
import { createFriends, type Friends } from './createFriends'
import {
  answerInvitation,
  cancelInvitation,
  endFriendship,
  hasInvited,
  inviteFriend,
  isInvitedBy,
} from './invitations'
import { isFriend } from './isFriend'

interface Recommendation {
  userId: string
  reason: number
  mutualFriendCount: number
}

/** The recommended people. Everybody gets the same ones, except for people whom they already know. */
const createRecommendations = (): Recommendation[] => {
  const reasons = FriendRecommendationReason
  return [
    { userId: 'bruno', reason: reasons.HAS_MUTUAL_FRIENDS, mutualFriendCount: 4 },
    { userId: 'ines-costa', reason: reasons.JOINED_SAME_RAID, mutualFriendCount: 0 },
    { userId: 'finn-eriksen', reason: reasons.ERROR, mutualFriendCount: 0 },
    { userId: 'keiko-ito', reason: reasons.BATTLED_AT_SAME_GYM, mutualFriendCount: 0 },
    { userId: 'lucia-garcia', reason: reasons.SAME_GAME_SAME_LOCATION, mutualFriendCount: 0 },
  ]
}

/** The other person whom the caller's request is about. */
function findOther(context: Context, id: string): Person {
  const user = findUser(context.data.accounts, id)
  if (!user || user === requireUser(context)) throw new Refusal('There is nobody to be friends with')
  return user
}

const findPeople = ({ accounts }: BackendData, ids: readonly string[]): Person[] =>
  ids.flatMap((id) => findUser(accounts, id) ?? [])

const findFriends = (data: BackendData, id: string): Person[] =>
  findPeople(data, data.friends.byPerson.get(id).friendIds)

/** A person as they appear in lists of friends. */
function toEntry(context: Context, user: Person) {
  const { isOnApp } = context.data.friends.byPerson.get(user.id)
  return {
    user,
    userId: user.id,
    username: user.username,
    displayname: user.displayName,
    isQuillmar: isOnApp,
    hasQuillmarStandaloneAccess: isOnApp,
    avatarUrl: pictureUrl(context, user.portrait),
  }
}

export const friends: Subject<{ byPerson: ByPerson<Friends>; recommendations: Recommendation[] }> = {
  createData: () => ({ byPerson: createFriends(), recommendations: createRecommendations() }),
  fields: {
    Query: {
      getFriendRecommendations(_source, _args, context) {
        const { id } = requireUser(context)
        const { accounts, friends } = context.data
        const isSuggested = (otherId: string) =>
          otherId !== id &&
          friends.byPerson.get(otherId).isIncludeAsFriendSuggestionAllowed &&
          !isFriend(context.data, id, otherId) &&
          !areBlocked(context.data, id, otherId)
        return friends.recommendations.flatMap(({ userId, ...why }) => {
          const user = isSuggested(userId) ? findUser(accounts, userId) : null
          return user ? [{ user, ...why }] : []
        })
      },
      friendsByName(_source, { queryName }, context) {
        const me = requireUser(context)
        return findFriends(context.data, me.id)
          .filter((friend) => matchesName(context.data, friend, me, queryName))
          .map((friend) => toEntry(context, friend))
      },
    },
    User: {
      friendCount: selfOnly(({ id }, _args, { data }) => countFriends(data, id)),
      friendsList: selfOnly(({ id }, _args, context) =>
        findFriends(context.data, id).map((friend) => toEntry(context, friend)),
      ),
      friendsListConnection: selfOnly(({ id }, page, context) => {
        const { edges, pageInfo } = toConnection(findFriends(context.data, id), page)
        return {
          edges: edges.map(({ node, cursor }) => ({ node: toEntry(context, node), cursor })),
          pageInfo,
        }
      }),
      pendingFriendList: ({ id }: Person, _args, context) =>
        context.caller?.id === id
          ? findPeople(context.data, context.data.friends.byPerson.get(id).invitedFriendIds).map((user) =>
              toEntry(context, user),
            )
          : [],
      isMyFriend: ({ id }: Person, _args, { data, caller }) =>
        caller !== null && isFriend(data, caller.id, id),
      hasPendingFriendInviteFromMe: ({ id }: Person, { impersonateAppId }, { data, caller }) =>
        caller !== null && hasInvited(data, caller.id, id, impersonateAppId ?? false),
      hasFriendRequestedMe: ({ id }: Person, _args, { data, caller }) =>
        caller !== null && isInvitedBy(data, caller.id, id),
      isIncludeAsFriendSuggestionAllowed: selfOnly(
        ({ id }, _args, { data }) => data.friends.byPerson.get(id).isIncludeAsFriendSuggestionAllowed,
      ),
    },
    Mutation: {
      createFriendInvite(_source, { input: { userId, impersonateAppId } }, context) {
        const user = findOther(context, userId)
        inviteFriend(context.data, requireUser(context).id, userId, impersonateAppId ?? false)
        return { success: true, user }
      },
      cancelFriendInvite(_source, { input: { recipientId } }, context) {
        const user = findOther(context, recipientId)
        cancelInvitation(context.data, requireUser(context).id, recipientId)
        return { success: true, user }
      },
      acceptFriendInvite(_source, { input: { senderId } }, context) {
        const user = findOther(context, senderId)
        return { user, notification: answerInvitation(context.data, requireUser(context).id, senderId, true) }
      },
      declineFriendInvite(_source, { input: { senderId } }, context) {
        const user = findOther(context, senderId)
        return {
          user,
          notification: answerInvitation(context.data, requireUser(context).id, senderId, false),
        }
      },
      removeFriend(_source, { input: { userId } }, context) {
        const user = findOther(context, userId)
        const me = requireUser(context)
        endFriendship(context.data, me.id, userId)
        return { success: true, user, me }
      },
      updateIsIncludeAsFriendSuggestionAllowed(_source, { input: { isAllowed } }, context) {
        const me = requireUser(context)
        context.data.friends.byPerson.get(me.id).isIncludeAsFriendSuggestionAllowed = isAllowed
        return { success: true, me }
      },
    },
  },
}
