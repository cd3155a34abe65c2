import smile from 'ionicons/svg/happy-outline.svg?raw'
import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LongPressable } from '@/ui/actions/LongPressable'
import { classNames } from '@/ui/classNames'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useChatDialogs } from '../actions/ChatDialogsContext'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { MessageReactionPill } from './MessageReactionPill'
import pillStyles from './MessageReactionPill.module.css'
import styles from './MessageReactionsBar.module.css'

const FIRST_REACTIONS = 10

/** The emoji with which people have reacted to a message, with their counts. */
export function MessageReactionsBar({ message }: { message: ChatMessage }) {
  const { t } = useTranslation()
  const { manager, isVisitor } = useChat()
  const { showReactionDrawer, showReactors } = useChatDialogs()
  const [isExpanded, setIsExpanded] = useState(false)
  const { reactions, chatv2MessageId } = message
  const [first] = reactions
  if (!first) return null
  const rest = reactions.slice(FIRST_REACTIONS)
  const canSeeWho = manager !== undefined && chatv2MessageId !== undefined
  const canReact = canSeeWho && !isVisitor
  const hidesMine = !isExpanded && rest.some(({ me }) => me)

  return (
    <div className={styles.bar}>
      {(isExpanded ? reactions : reactions.slice(0, FIRST_REACTIONS)).map((reaction) => {
        const { emoji, me } = reaction
        return (
          <LongPressable key={emoji.name} onLongPress={() => showReactors(message, emoji.name)}>
            <MessageReactionPill
              reaction={reaction}
              isPressed={me}
              onClick={canReact ? () => manager.reactions.react(chatv2MessageId, emoji, !me) : undefined}
            />
          </LongPressable>
        )
      })}
      {rest.length > 0 && (
        <button
          type="button"
          aria-expanded={isExpanded}
          className={classNames(pillStyles.pill, hidesMine && pillStyles.pressed)}
          onClick={() => setIsExpanded(!isExpanded)}
        >
          <UIText variant="subtitle1" weight={hidesMine ? 'bold' : 'medium'}>
            {t(isExpanded ? 'SHOW_LESS' : 'SHOW_MORE')}
          </UIText>
        </button>
      )}
      {canReact && (
        <button
          type="button"
          aria-label={t('ADD_REACTION')}
          className={pillStyles.pill}
          onClick={() => showReactionDrawer(message)}
        >
          <UIIcon icon={smile} size={20} />
        </button>
      )}
      {canSeeWho && (
        <button
          type="button"
          className={classNames(pillStyles.pill, styles.forKeyboard)}
          onClick={() => showReactors(message, first.emoji.name)}
        >
          <UIText variant="subtitle1">{t('WHO_HAS_REACTED')}</UIText>
        </button>
      )}
    </div>
  )
}
