import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import { findUser } from '../../accounts/accounts'
import { signedIn } from '../../accounts/signedIn'
import { Refusal } from '../../graphql/Refusal'
import { toConnection } from '../../graphql/toConnection'
import { likePost } from '../../posts/posts'
import type { Context, Subject } from '../../subject'
import { getMessage } from '../messages/getMessage'
import { topicsOfChannel } from '../topicsOfChannel'

interface ReactionInput {
  quillmarChannelId: string
  entityId: string
  entityType: string
  emojiName: string
}

/** Adds or takes away the caller's reaction, and gives how many people have it now. */
function react(context: Context, input: ReactionInput, isAdded: boolean) {
  const { id: userId } = signedIn(context)
  const { entityId, entityType, emojiName, quillmarChannelId } = input
  if (!emojiName) throw new Refusal('This is no emoji')
  if (entityType === 'post') return { success: true, count: likePost(context, entityId, isAdded) }
  const message = getMessage(context, quillmarChannelId, entityId)
  const others = (message.reactions.get(emojiName) ?? []).filter((id) => id !== userId)
  const people = isAdded ? [...others, userId] : others
  if (people.length) message.reactions.set(emojiName, people)
  else message.reactions.delete(emojiName)
  context.data.realtime.publish(topicsOfChannel(quillmarChannelId).topicId, PushJsonAction.REACTION, {
    action: isAdded ? 'added' : 'removed',
    chatv2MessageId: message.messageId,
    userId,
    emojiName,
    customEmojiId: '',
    count: people.length,
  })
  return { success: true, count: people.length }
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
