import type { ChatMessage } from '../message/ChatMessage'

interface ReactionChange {
  emojiName: string
  /** How many people have reacted with this emoji now. */
  count: number
  /** Whether the signed-in person is one of them. Without it, that stays as it was. */
  isMine?: boolean
}

/** A new emoji comes last. One that nobody has any more goes. */
export function applyReaction(
  message: ChatMessage,
  { emojiName, count, isMine }: ReactionChange,
): ChatMessage {
  const known = message.reactions.find(({ emoji }) => emoji.name === emojiName)
  const changed = {
    emoji: known?.emoji ?? { name: emojiName },
    count,
    me: isMine ?? known?.me ?? false,
  }
  const reactions = known
    ? message.reactions.map((reaction) => (reaction === known ? changed : reaction))
    : [...message.reactions, changed]
  return { ...message, reactions: reactions.filter((reaction) => reaction.count > 0) }
}
