import { getEmojiSign } from '../../../src/chat/core/reactions/getEmojiSign'
import { findUser } from '../../accounts/accounts'
import { requireUser } from '../../accounts/requireUser'
import { Refusal } from '../../graphql/Refusal'
import { toConnection } from '../../graphql/toConnection'
import { likePost } from '../../posts/posts'
import type { Context, Subject } from '../../subject'
import { getJoinedChannel } from '../getWritableChannel'
import { getMessage } from '../messages/getMessage'
import { reactToMessage } from './reactToMessage'

interface ReactionInput {
  quillmarChannelId: string
  entityId: string
  entityType: string
  emojiName: string
}

/** Adds or removes the caller's reaction, and returns how many people have it now. */
function react(context: Context, input: ReactionInput, isAdded: boolean) {
  const { id: userId } = requireUser(context)
  const { entityId, entityType, emojiName, quillmarChannelId: channelId } = input
  if (!getEmojiSign(emojiName)) throw new Refusal('This is no emoji')
  if (entityType === 'post') return { success: true, count: likePost(context, entityId, isAdded) }
  const message = getMessage(context, getJoinedChannel(context, channelId).id, entityId)
  const count = reactToMessage(context.data, channelId, message, { userId, emojiName, isAdded })
  return { success: true, count }
}

/** Emoji on messages, and likes of posts. */
export const reactions: Subject<null> = {
  createData: () => null,
  fields: {
    Mutation: {
      addReaction: (_source, { input }, context) => react(context, input, true),
      removeReaction: (_source, { input }, context) => react(context, input, false),
    },
    Query: {
      messageReactors(_source, { input, ...page }, context) {
        const { reactions } = getMessage(context, input.channelId, input.chatv2MessageId)
        const people = reactions.get(input.emojiName) ?? []
        return toConnection(
          people.flatMap((id) => findUser(context.data.accounts, id) ?? []),
          page,
        )
      },
    },
  },
}
