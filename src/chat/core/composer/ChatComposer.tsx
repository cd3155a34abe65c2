import { Dialog } from '@capacitor/dialog'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { TimeMs } from '@/core/time/TimeMs'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { useKeyboardPadding } from '@/ui/viewport/useKeyboardPadding'
import { useChat } from '../ChatContext'
import type { ChatMessage, MentionedChannel, MentionedUser } from '../message/ChatMessage'
import {
  createLocalErrorMessage,
  createLocalMessage,
  createMarkdownMessage,
} from '../message/chatMessageBuilders'
import type { PublishMessage } from '../sending/Outbox'
import { answerChatCommand } from './answerChatCommand'
import styles from './ChatComposer.module.css'
import { ChatInput } from './ChatInput'
import { getDraft, getPlainText } from './Draft'
import { editMessage } from './editing/editMessage'
import { MAX_CHAT_MESSAGE_LENGTH } from './MAX_CHAT_MESSAGE_LENGTH'
import { SlowModeBar } from './SlowModeBar'
import type { WrittenText } from './WrittenText'

const DEFAULT_CHAT_RATE_LIMIT_MS = TimeMs.SECOND

interface Props {
  placeholder: string
  publishMessage: PublishMessage
  fetchMentionSuggestions?: (search: string, signal: AbortSignal) => Promise<readonly MentionedUser[]>
  fetchHashtagSuggestions?: (search: string, signal: AbortSignal) => Promise<readonly MentionedChannel[]>
  /** The shortest time between two messages. If it is more than a second, people are told. */
  rateLimitMs?: number
  onBeforeSendMessage?: (written: WrittenText, send: () => void) => void
  /** The buttons beside the text. They add pictures with `useChatInput`. */
  children?: ReactNode
}

/** Where people write messages, and edit them. */
export function ChatComposer({
  placeholder,
  publishMessage,
  fetchMentionSuggestions,
  fetchHashtagSuggestions,
  rateLimitMs = DEFAULT_CHAT_RATE_LIMIT_MS,
  onBeforeSendMessage = (_, send) => send(),
  children,
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('ChatComposer')
  const { channelId, user, manager, send, showNewest } = useChat()
  const draft = getDraft(environment, channelId, user!.id)
  const getWaitMs = () => Math.max(0, draft.lastSentAt + rateLimitMs - performance.now())
  const [timeWhenCanSendNext, setTimeWhenCanSendNext] = useState(() => Date.now() + getWaitMs())
  useEffect(() => {
    const { store } = manager!
    return store.subscribe(() => {
      const { message, text } = draft.get().writings.at(-1)!
      // A text that somebody has already changed stays, so that they can still copy it.
      if (message && !text && store.isRemoved(message)) draft.endEdit(message)
    })
  }, [manager, draft])
  const root = useRef<HTMLDivElement>(null)
  useKeyboardPadding(root)

  /** Shows a note after the newest message, which only the person sees. */
  const answer = async (text: string, createNote: typeof createLocalMessage) => {
    await showNewest!()
    const { store } = manager!
    const newest = store.get().messages.findLast(({ chatv2MessageId }) => chatv2MessageId)
    store.changeNow({ add: createNote(text, user!, newest?.chatv2MessageId) })
  }

  const isTooLong = (text: string) => {
    const charsTooMany = text.length - MAX_CHAT_MESSAGE_LENGTH
    if (charsTooMany > 0 && !isWebOrEmbedded) {
      const message = t('YOUR_MESSAGE_LONG_MESSAGE', { count: charsTooMany, charsTooMany })
      void Dialog.alert({ title: t('YOUR_MESSAGE_LONG_TITLE'), message, buttonTitle: t('OK') })
    }
    return charsTooMany > 0
  }

  const sendNew = (written: WrittenText) => {
    const { plainText, mentions } = written
    if (mentions.some(({ amIBlocked }) => amIBlocked)) return answer(plainText, createLocalErrorMessage)
    const reply = answerChatCommand(plainText, t)
    if (reply !== undefined) {
      draft.clear()
      return answer(reply, createLocalMessage)
    }
    if (getWaitMs() > 0 || isTooLong(plainText)) return
    if (plainText || draft.get().attachments.length) onBeforeSendMessage(written, () => sendNow(written))
  }

  const sendNow = ({ plainText, markdown, mentions, hashtags }: WrittenText) => {
    // Somebody may have said yes twice.
    if (getWaitMs() > 0) return
    const { attachments } = draft.get()
    const message = createMarkdownMessage(plainText, user!, { markdown, mentions, hashtags }, attachments)
    const files = attachments.map(({ file }) => file)
    void send!(message, () => publishMessage(message, files))
    draft.clear()
    draft.lastSentAt = performance.now()
    setTimeWhenCanSendNext(Date.now() + rateLimitMs)
  }

  const saveEdit = async (message: ChatMessage, written: WrittenText) => {
    if (isTooLong(written.plainText)) return
    draft.endEdit(message)
    const next = draft.get().writings.at(-1)
    const { store } = manager!
    try {
      await editMessage(environment, channelId, store, message, written)
    } catch (failure) {
      reportFailure('editMessage', 'editMessage', failure, t('UNABLE_TO_EDIT_MESSAGE'))
      const writing = draft.get().writings.at(-1)!
      // If the old message replaced what somebody is writing by now, their next words would end up in it.
      const isWritingOn = writing !== next && getPlainText(writing).trim()
      if (isWritingOn && !store.isRemoved(message)) draft.keepEdit(message, written.doc)
      else draft.edit(message, written.doc)
    }
  }

  return (
    <div ref={root} className={styles.composer}>
      <div className={styles.column}>
        {rateLimitMs > DEFAULT_CHAT_RATE_LIMIT_MS && (
          <SlowModeBar timeWhenCanSendNext={timeWhenCanSendNext} />
        )}
        <ChatInput
          draft={draft}
          placeholder={placeholder}
          onSubmit={(written, message) => void (message ? saveEdit(message, written) : sendNew(written))}
          fetchMentionSuggestions={fetchMentionSuggestions}
          fetchHashtagSuggestions={fetchHashtagSuggestions}
        >
          {children}
        </ChatInput>
      </div>
    </div>
  )
}
