import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import type { BackendData } from '../../subjects'
import type { StoredMessage } from '../messages/StoredMessage'
import { topicsOfChannel } from '../topicsOfChannel'

interface Reaction {
  userId: string
  /** The emoji's short code, such as ":wave:". */
  emojiName: string
  /** Whether it was added or removed. */
  isAdded: boolean
}

/** Adds or removes a reaction, and tells everybody. Returns how many people have reacted with this emoji now. */
export function reactToMessage(
  { realtime }: BackendData,
  channelId: string,
  { messageId, reactions }: StoredMessage,
  { userId, emojiName, isAdded }: Reaction,
): number {
  const others = (reactions.get(emojiName) ?? []).filter((id) => id !== userId)
  const people = isAdded ? [...others, userId] : others
  if (people.length) reactions.set(emojiName, people)
  else reactions.delete(emojiName)
  realtime.publish(topicsOfChannel(channelId).topicId, PushJsonAction.REACTION, {
    action: isAdded ? 'added' : 'removed',
    chatv2MessageId: messageId,
    userId,
    emojiName,
    customEmojiId: '',
    count: people.length,
  })
  return people.length
}
