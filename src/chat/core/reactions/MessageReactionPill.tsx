import { classNames } from '@/ui/classNames'
import { UIText } from '@/ui/text/UIText'
import type { ReactionAggregate } from '../message/ChatMessage'
import { getEmojiSign } from './getEmojiSign'
import styles from './MessageReactionPill.module.css'

interface Props {
  reaction: ReactionAggregate
  isPressed: boolean
  /** Without it, a tap does nothing. */
  onClick?: () => void
}

/**
 * An emoji with the number of people who have reacted with it. For a custom emoji, or one that this app doesn't know,
 * only the number shows.
 */
export function MessageReactionPill({ reaction, isPressed, onClick }: Props) {
  const { name, id } = reaction.emoji
  const sign = !id && getEmojiSign(name)
  return (
    <button
      type="button"
      aria-pressed={isPressed}
      // Not `disabled`, because a mouse could not hold it then.
      aria-disabled={!onClick}
      className={classNames(styles.pill, isPressed && styles.pressed)}
      data-reaction-id={name}
      onClick={onClick}
    >
      {sign && <span className={styles.sign}>{sign}</span>}
      <UIText variant="subtitle1" weight={isPressed ? 'bold' : 'regular'}>
        {reaction.count}
      </UIText>
    </button>
  )
}
