import { GraphQLErrorCode } from '../../../src/core/graphql/GraphQLErrorCode'
import { FriendRecommendationReason } from '../../../src/users/friends/FriendRecommendationReason'
import { findUser } from '../../accounts/accounts'
import type { Person } from '../../accounts/people'
import { signedIn } from '../../accounts/signedIn'
import type { ByPerson } from '../../ByPerson'
import { Refusal } from '../../graphql/Refusal'
import { pictureUrl } from '../../images/images'
import type { Subject } from '../../subject'
import { createFriends, type Friends } from './createFriends'

interface Recommendation {
  userId: string
  reason: number
  mutualFriendCount: number
}

/** The recommended people. Everybody gets the same ones, without those whom they already know. */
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

/** The error for an invitation that can't be sent. The app may show its message. */
const refuseInvite = (message: string, code: number) => new Refusal(message, { code, display: true })

export const friends: Subject<{ byPerson: ByPerson<Friends>; recommendations: Recommendation[] }> = {
  createData: () => ({ byPerson: createFriends(), recommendations: createRecommendations() }),
  fields: {
    Query: {
      getFriendRecommendations(_source, _args, context) {
        const { id } = signedIn(context)
        const { accounts, blocks, friends } = context.data
        const known = [id, ...friends.byPerson.get(id).friendIds, ...blocks.get(id).blockedIds]
        return friends.recommendations.flatMap(({ userId, ...why }) => {
          const user = known.includes(userId) ? null : findUser(accounts, userId)
          return user ? [{ user, ...why }] : []
        })
      },
    },
    User: {
      friendCount: () => ({
        perGameFriendCounts: [
          { game: 'MRL', count: 7 },
          { game: 'GRIMH', count: 1 },
        ],
      }),
      friendsList: ({ id }: Person, _args, context) =>
        context.data.friends.byPerson
          .get(id)
          .friendIds.flatMap((friendId) => findUser(context.data.accounts, friendId) ?? [])
          .map(({ id, username, displayName }) => ({
            userId: id,
            username,
            displayname: displayName,
            isQuillmar: true,
            avatarUrl: pictureUrl(context, `people/${id}`),
          })),
      isMyFriend: ({ id }: Person, _args, { data, caller }) =>
        caller !== null && data.friends.byPerson.get(caller.id).friendIds.includes(id),
      hasPendingFriendInviteFromMe: ({ id }: Person, _args, { data, caller }) =>
        caller !== null && data.friends.byPerson.get(caller.id).invitedFriendIds.includes(id),
      isIncludeAsFriendSuggestionAllowed: ({ id }: Person, _args, { data }) =>
        data.friends.byPerson.get(id).isIncludeAsFriendSuggestionAllowed,
    },
    Mutation: {
      createFriendInvite(_source, { input: { userId } }, context) {
        const me = signedIn(context)
        const { accounts, blocks, friends } = context.data
        const user = findUser(accounts, userId)
        if (!user || user === me) throw new Refusal('There is nobody to invite')
        if (blocks.get(userId).blockedIds.includes(me.id) || blocks.get(me.id).blockedIds.includes(userId)) {
          throw refuseInvite('This player can’t be invited.', GraphQLErrorCode.FRIEND_INVITE_REFUSED_110)
        }
        const mine = friends.byPerson.get(me.id)
        if (mine.friendIds.includes(userId)) {
          throw refuseInvite('You are friends already.', GraphQLErrorCode.FRIEND_INVITE_REFUSED_111)
        }
        if (friends.byPerson.get(userId).invitedFriendIds.includes(me.id)) {
          throw new Refusal('This player has invited you', {
            code: GraphQLErrorCode.FRIEND_INVITE_ALREADY_RECEIVED,
          })
        }
        mine.invitedFriendIds = [...new Set([...mine.invitedFriendIds, userId])]
        return { success: true, user }
      },
      updateIsIncludeAsFriendSuggestionAllowed(_source, { input: { isAllowed } }, context) {
        const me = signedIn(context)
        context.data.friends.byPerson.get(me.id).isIncludeAsFriendSuggestionAllowed = isAllowed
        return { success: true, me }
      },
    },
  },
}
