import { type ReactNode, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useChat } from '../ChatContext'
import type { ChatMessage, MentionedChannel, MentionedUser } from '../message/ChatMessage'
import { createMarkdownMessage } from '../message/chatMessageBuilders'

interface Props {
  placeholder: string
  publishMessage: (message: ChatMessage, files: readonly File[]) => Promise<string | null | undefined>
  messageToEdit?: ChatMessage
  clearMessageToEdit: () => void
  fetchMentionSuggestions?: (search: string) => Promise<readonly MentionedUser[]>
  fetchHashtagSuggestions?: (search: string) => Promise<readonly MentionedChannel[]>
  rateLimitMs?: number
  /** The buttons beside the text. They add pictures by `useChatInput`. */
  children?: ReactNode
}

/** Where people write, and change what they have written. */
export function ChatComposer({ placeholder, publishMessage, children }: Props) {
  const { t } = useTranslation()
  const { user, send } = useChat()
  const [text, setText] = useState('')
  const submit = () => {
    const message = createMarkdownMessage(text, user!, { markdown: text })
    send?.(message, { publish: () => publishMessage(message, []) })
    setText('')
  }
  return (
    <div>
      <textarea aria-label={placeholder} value={text} onChange={({ target }) => setText(target.value)} />
      {children}
      <button type="button" disabled={!text.trim()} onClick={submit}>
        {t('SEND')}
      </button>
    </div>
  )
}
