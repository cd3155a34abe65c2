import { findUser } from '../../accounts/accounts'
import type { Person } from '../../accounts/people'
import { publishBlocks } from '../../accounts/publishBlocks'
import { requireUser } from '../../accounts/requireUser'
import { ByPerson } from '../../ByPerson'
import { publishUnread } from '../../chat/publishConversation'
import { countUnreadIn, getListed } from '../../chat/unread'
import { Refusal } from '../../graphql/Refusal'
import { endLostShares } from '../../location/sharing/sharing'
import { separatePlayers } from '../../raids/team-up/matchmaker'
import type { Context, Subject } from '../../subject'
import { endFriendship, publishRelation } from '../friends/invitations'
import { hasBlocked } from './hasBlocked'

export interface Blocks {
  /** Whom the person has blocked. */
  blockedIds: string[]
}

function setBlocked(context: Context, userId: string, isBlocked: boolean) {
  const me = requireUser(context)
  const user = findUser(context.data.accounts, userId)
  if (!user || user === me) throw new Refusal('There is nobody to block')
  const mine = context.data.blocks.get(me.id)
  const former = { ...mine }
  const shared = getListed(context.data, me.id).filter(({ memberIds }) => memberIds.includes(userId))
  const countUnread = () => shared.map((channel) => countUnreadIn(context.data, channel, me.id))
  const unreadBefore = countUnread()
  const others = mine.blockedIds.filter((id) => id !== userId)
  mine.blockedIds = isBlocked ? [...others, userId] : others
  publishBlocks(context.data, me.id, mine, former)
  // What they have written no longer counts as unread, or does so again.
  for (const [index, count] of countUnread().entries()) {
    if (count !== unreadBefore[index]) publishUnread(context.data, shared[index]!, { personIds: [me.id] })
  }
  return { me, user }
}

/** Whom people have blocked. */
export const blocks: Subject<ByPerson<Blocks>> = {
  createData: () =>
    new ByPerson<Blocks>(() => ({ blockedIds: [] }), {
      ada: { blockedIds: ['dev-nair'] },
      'felix-schmidt': { blockedIds: ['ada'] },
    }),
  fields: {
    User: {
      isBlocked: ({ id }: Person, _args, { data, caller }) =>
        caller !== null && hasBlocked(data, caller.id, id),
      amIBlocked: ({ id }: Person, _args, { data, caller }) =>
        caller !== null && hasBlocked(data, id, caller.id),
      blockedUsers: (person: Person, _args, { data, caller }) =>
        person === caller
          ? data.blocks.get(person.id).blockedIds.flatMap((id) => findUser(data.accounts, id) ?? [])
          : [],
      blockedByUsers: (person: Person, _args, { data, caller }) =>
        person === caller
          ? [...data.blocks]
              .filter(([, { blockedIds }]) => blockedIds.includes(person.id))
              .flatMap(([id]) => findUser(data.accounts, id) ?? [])
          : [],
    },
    Mutation: {
      blockUser(_source, { input: { userId } }, context) {
        const { me, user } = setBlocked(context, userId, true)
        endFriendship(context.data, me.id, userId)
        separatePlayers(context.data, me.id, userId)
        endLostShares(context.data)
        return { user, me }
      },
      unblockUser(_source, { input: { userId } }, context) {
        const { me, user } = setBlocked(context, userId, false)
        publishRelation(context.data, me.id, userId)
        return { user, me }
      },
    },
  },
}
