import { classNames } from '@/ui/classNames'
import { UIText } from '@/ui/text/UIText'
import type { ReactionAggregate } from '../message/ChatMessage'
import { getEmojiSign } from './getEmojiSign'
import styles from './MessageReactionPill.module.css'

interface Props {
  reaction: ReactionAggregate
  isPressed: boolean
  disabled?: boolean
  onClick: () => void
}

/** An emoji with the number of people who have reacted with it. One of somebody's own making shows its number alone. */
export const MessageReactionPill = ({ reaction, isPressed, disabled, onClick }: Props) => (
  <button
    type="button"
    aria-pressed={isPressed}
    disabled={disabled}
    className={classNames(styles.pill, isPressed && styles.pressed)}
    data-reaction-id={reaction.emoji.name}
    onClick={onClick}
  >
    {!reaction.emoji.id && <span className={styles.sign}>{getEmojiSign(reaction.emoji.name)}</span>}
    <UIText variant="subtitle1" weight={isPressed ? 'bold' : 'regular'}>
      {reaction.count}
    </UIText>
  </button>
)
