import { GraphQLErrorCode } from '../../../src/core/graphql/GraphQLErrorCode'
import { FriendRecommendationReason } from '../../../src/users/friends/FriendRecommendationReason'
import { findUser } from '../../accounts/accounts'
import type { Person } from '../../accounts/people'
import { signedIn } from '../../accounts/signedIn'
import { Refusal } from '../../graphql/Refusal'
import type { Subject } from '../../subject'

interface Recommendation {
  userId: string
  reason: number
  mutualFriendCount: number
}

/** Everybody gets the same people, without those whom they know already. */
const createRecommendations = (): Recommendation[] => {
  const reasons = FriendRecommendationReason
  return [
    { userId: 'bruno', reason: reasons.HAS_MUTUAL_FRIENDS, mutualFriendCount: 4 },
    { userId: 'maya-costa', reason: reasons.JOINED_SAME_RAID, mutualFriendCount: 0 },
    { userId: 'finn-eriksen', reason: reasons.ERROR, mutualFriendCount: 0 },
    { userId: 'keiko-ito', reason: reasons.BATTLED_AT_SAME_GYM, mutualFriendCount: 0 },
    { userId: 'diego-garcia', reason: reasons.SAME_GAME_SAME_LOCATION, mutualFriendCount: 0 },
  ]
}

/** The invitation can't be sent, for a reason that the person may read. */
const refuseInvite = (message: string, code: number) => new Refusal(message, { code, display: true })

export const friends: Subject<{ recommendations: Recommendation[] }> = {
  createData: () => ({ recommendations: createRecommendations() }),
  fields: {
    Query: {
      getFriendRecommendations(_source, _args, context) {
        const { id, friendIds, blockedIds } = signedIn(context)
        const known = [id, ...friendIds, ...blockedIds]
        return context.data.friends.recommendations.flatMap(({ userId, ...why }) => {
          const user = known.includes(userId) ? null : findUser(context.data.accounts, userId)
          return user ? [{ user, ...why }] : []
        })
      },
    },
    User: {
      isMyFriend: ({ id }: Person, _args, { caller }) => caller?.friendIds.includes(id) ?? false,
      hasPendingFriendInviteFromMe: ({ id }: Person, _args, { caller }) =>
        caller?.invitedFriendIds.includes(id) ?? false,
    },
    Mutation: {
      createFriendInvite(_source, { input: { userId } }, context) {
        const me = signedIn(context)
        const user = findUser(context.data.accounts, userId)
        if (!user || user === me) throw new Refusal('There is nobody to invite')
        if (user.blockedIds.includes(me.id) || me.blockedIds.includes(userId)) {
          throw refuseInvite('This player can’t be invited.', GraphQLErrorCode.FRIEND_INVITE_REFUSED_110)
        }
        if (me.friendIds.includes(userId)) {
          throw refuseInvite('You are friends already.', GraphQLErrorCode.FRIEND_INVITE_REFUSED_111)
        }
        if (user.invitedFriendIds.includes(me.id)) {
          throw new Refusal('This player has invited you', {
            code: GraphQLErrorCode.FRIEND_INVITE_ALREADY_RECEIVED,
          })
        }
        me.invitedFriendIds = [...new Set([...me.invitedFriendIds, userId])]
        return { success: true, user }
      },
      updateIsIncludeAsFriendSuggestionAllowed(_source, { input: { isAllowed } }, context) {
        const me = signedIn(context)
        me.isIncludeAsFriendSuggestionAllowed = isAllowed
        return { success: true, me }
      },
    },
  },
}
