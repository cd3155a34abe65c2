import { useEffect, useRef, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { MessageReactionPill } from './MessageReactionPill'
import { MessageReactorsConnectionLoader } from './MessageReactorsConnectionLoader'
import styles from './MessageReactorsDrawer.module.css'

interface Props {
  message: ChatMessage
  initialEmojiName: string
}

/** Who has reacted to a message, by emoji. Newer reactions show when it is opened again. */
export function MessageReactorsDrawer({ message, initialEmojiName, ...dialog }: Props & DialogControls) {
  const { t } = useTranslation()
  return (
    <ActionSheet {...dialog} title={t('REACTIONS')}>
      <Reactors message={message} initialEmojiName={initialEmojiName} />
    </ActionSheet>
  )
}

function Reactors({ message: { chatv2MessageId, reactions }, initialEmojiName }: Props) {
  const { channelId } = useChat()
  const [emojiName, setEmojiName] = useState(initialEmojiName)
  const [loaded] = useState(() => new Set<string>())
  const pills = useRef<HTMLDivElement>(null)

  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls to each pill that is chosen
  useEffect(() => {
    const pill = pills.current!.querySelector('[aria-pressed="true"]')
    pill?.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'center' })
  }, [emojiName])

  return (
    <>
      <div ref={pills} className={styles.pills}>
        {reactions.map((reaction) => (
          <MessageReactionPill
            key={reaction.emoji.name}
            reaction={reaction}
            isPressed={reaction.emoji.name === emojiName}
            onClick={() => setEmojiName(reaction.emoji.name)}
          />
        ))}
      </div>
      <div className={styles.people}>
        {chatv2MessageId && (
          <MessageReactorsConnectionLoader
            key={emojiName}
            channelId={channelId}
            chatv2MessageId={chatv2MessageId}
            emojiName={emojiName}
            loaded={loaded}
          />
        )}
      </div>
    </>
  )
}
