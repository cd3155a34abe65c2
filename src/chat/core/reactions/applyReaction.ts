import type { ChatMessage, ReactionAggregate } from '../message/ChatMessage'

interface ReactionChange {
  emoji: ReactionAggregate['emoji']
  /** How many people have reacted with this emoji now. */
  count: number
  /** Whether the signed-in person is one of them. Without it, that stays as it was. */
  isMine?: boolean
}

const findReaction = ({ reactions }: ChatMessage, { name }: ReactionAggregate['emoji']) =>
  reactions.find(({ emoji }) => emoji.name === name)

/** A new emoji comes last. One that nobody uses any more disappears. */
export function applyReaction(message: ChatMessage, { emoji, count, isMine }: ReactionChange): ChatMessage {
  const known = findReaction(message, emoji)
  const changed = { emoji: known?.emoji ?? emoji, count, me: isMine ?? known?.me ?? false }
  const reactions = known
    ? message.reactions.map((reaction) => (reaction === known ? changed : reaction))
    : [...message.reactions, changed]
  return { ...message, reactions: reactions.filter((reaction) => reaction.count > 0) }
}

/** Applies what the signed-in person has just done, which the server has not counted yet. */
export function applyOwnReaction(
  message: ChatMessage,
  emoji: ReactionAggregate['emoji'],
  isMine: boolean,
): ChatMessage {
  const { me = false, count = 0 } = findReaction(message, emoji) ?? {}
  if (me === isMine) return message
  return applyReaction(message, { emoji, isMine, count: count + (isMine ? 1 : -1) })
}
