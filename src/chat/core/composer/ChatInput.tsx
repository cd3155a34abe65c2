import checkmark from 'ionicons/svg/checkmark.svg?raw'
import close from 'ionicons/svg/close-outline.svg?raw'
import pencil from 'ionicons/svg/pencil.svg?raw'
import send from 'ionicons/svg/send.svg?raw'
import {
  type MouseEvent,
  type ReactNode,
  useCallback,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { isPlainWeb, isWebOrEmbedded } from '@/core/platform/platform'
import { classNames } from '@/ui/classNames'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import type { ChatMessage, MentionedChannel, MentionedUser } from '../message/ChatMessage'
import styles from './ChatInput.module.css'
import { ChatInputContext } from './ChatInputContext'
import { type Draft, getPlainText, type Writing } from './Draft'
import { EditorFailure } from './editor/EditorFailure'
import type { EditorEvents } from './editor/editorPlugins'
import type { Trigger } from './editor/editorTriggers'
import type { MessageEditorControls } from './editor/MessageEditor'
import { PlainField } from './editor/PlainField'
import { keepFocus } from './keepFocus'
import { MAX_CHAT_MESSAGE_LENGTH } from './MAX_CHAT_MESSAGE_LENGTH'
import { ChatHashtagPicker } from './pickers/ChatHashtagPicker'
import { ChatMentionPicker } from './pickers/ChatMentionPicker'
import { ChatInputAttachmentStrip } from './pictures/ChatInputAttachmentStrip'
import { useWrittenPictures } from './pictures/useWrittenPictures'
import type { WrittenText } from './WrittenText'

const MessageEditor = lazyPart(() => import('./editor/MessageEditor'))
// This code loads before the first conversation opens, so that people can write at once, even offline.
MessageEditor.preload().catch(() => {})

interface Props {
  draft: Draft
  placeholder: string
  /** `message` is the one that is being edited, or undefined for a new one. */
  onSubmit: (written: WrittenText, message: ChatMessage | undefined) => void
  fetchMentionSuggestions?: (search: string, signal: AbortSignal) => Promise<readonly MentionedUser[]>
  fetchHashtagSuggestions?: (search: string, signal: AbortSignal) => Promise<readonly MentionedChannel[]>
  /** The buttons beside the text. */
  children?: ReactNode
}

/** The field in which a message is written, with its pictures and buttons. */
export function ChatInput({
  draft,
  placeholder,
  onSubmit,
  fetchMentionSuggestions,
  fetchHashtagSuggestions,
  children,
}: Props) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const { writings, attachments } = useSyncExternalStore(draft.subscribe, draft.get)
  const writing = writings.at(-1)!
  const { message } = writing
  const editor = useRef<MessageEditorControls>(null)
  const plainField = useRef<HTMLTextAreaElement>(null)
  const [isReady, setIsReady] = useState(false)
  const [isComposing, setIsComposing] = useState(false)
  const [due, setDue] = useState<Writing>()
  const [trigger, setTrigger] = useState<Trigger>()
  // Without its picture, the message may make no sense. And the next picture must not send it unasked.
  const keepInField = useCallback(() => setDue(undefined), [])
  const { addAttachment, isPreparing, findLinks } = useWrittenPictures(
    draft,
    getPlainText(writings[0]),
    keepInField,
  )
  const input = useMemo(() => ({ addAttachment }), [addAttachment])

  const text = getPlainText(writing)
  const excess = text.length - MAX_CHAT_MESSAGE_LENGTH
  const hasPictures = !message && (isPreparing || attachments.length > 0)
  const isEmpty = !text.trim() && !hasPictures
  // The phone app says so only when somebody tries to send it.
  const isTooLong = isWebOrEmbedded && excess > 0
  const canSubmit = !isEmpty && !isTooLong
  const isWhole = isReady && (message !== undefined || !isPreparing)
  const isDue = due === writing

  /** While the editor or a picture is still loading, the message waits for it, unless somebody goes on writing. */
  const submit = () => {
    if (!canSubmit) return false
    setDue(isWhole ? undefined : writing)
    if (isWhole) {
      findLinks()
      onSubmit(editor.current!.read(), message)
    }
    return true
  }
  const submitDue = useEffectEvent(submit)
  useEffect(() => {
    if (isDue && isWhole) submitDue()
  }, [isDue, isWhole])
  const warn = useEffectEvent(() => isDue && showErrorToast(t('COMMENT_NOT_SENT')))
  // Somebody who leaves before that thinks that their message goes out.
  useEffect(() => () => void warn(), [])
  const pressButton = ({ currentTarget }: MouseEvent) => {
    submit()
    // The button is disabled once the field is empty, so somebody who uses the keyboard would lose their place.
    if (currentTarget === document.activeElement) editor.current?.focus()
  }

  const takeOver = () => {
    if (document.activeElement === plainField.current) editor.current!.focus()
    setIsReady(true)
  }
  const hasJustBegun = message !== undefined && writing.text === undefined
  // biome-ignore lint/correctness/useExhaustiveDependencies: the field gets the focus for each message that is edited
  useEffect(() => {
    if (hasJustBegun) editor.current?.focus()
  }, [hasJustBegun, message?.id])

  const events: EditorEvents = {
    onEnter: () => isPlainWeb && submit(),
    onFile(file) {
      if (!message) void addAttachment(file)
    },
  }

  return (
    <div className={classNames(styles.input, message && styles.editing)}>
      {trigger?.type === 'mention' && fetchMentionSuggestions && (
        <ChatMentionPicker
          searchStr={trigger.search}
          fetchUsers={fetchMentionSuggestions}
          addMention={(user) => editor.current!.insert(user)}
        />
      )}
      {trigger?.type === 'hashtag' && fetchHashtagSuggestions && (
        <ChatHashtagPicker
          searchStr={trigger.search}
          fetchChannels={fetchHashtagSuggestions}
          addHashtag={(channel) => editor.current!.insert(channel)}
        />
      )}
      {isTooLong && (
        <UIText variant="h5" weight="medium" className={styles.excess}>
          {`-${excess}`}
        </UIText>
      )}
      {!isReady && (
        <PlainField
          ref={plainField}
          text={text}
          placeholder={placeholder}
          isReadOnly={message !== undefined}
          onWrite={(text) => draft.write(text)}
          onCompose={setIsComposing}
          {...events}
        />
      )}
      {!isComposing && (
        <UIErrorBoundary renderError={(clearError) => <EditorFailure retry={clearError} />}>
          <MessageEditor
            ref={editor}
            writing={writing}
            placeholder={placeholder}
            onWrite={(text) => draft.write(text)}
            onTrigger={setTrigger}
            onReady={takeOver}
            {...events}
          />
        </UIErrorBoundary>
      )}
      {!message && (
        <ChatInputAttachmentStrip
          attachments={attachments}
          isPreparing={isPreparing}
          remove={(id) => draft.removeAttachment(id)}
        />
      )}
      <div role="toolbar" className={styles.tools} onMouseDown={keepFocus}>
        {message && (
          <div className={styles.title}>
            <UIIcon icon={pencil} size={14} />
            <UIText variant="h5" weight="bold">
              {t('EDIT_MESSAGE')}
            </UIText>
          </div>
        )}
        <div className={styles.actions} hidden={message !== undefined}>
          <ChatInputContext value={input}>{children}</ChatInputContext>
        </div>
        {message && (
          <button
            type="button"
            aria-label={t('CANCEL')}
            className={classNames(styles.round, styles.cancel)}
            onClick={() => draft.endEdit(message)}
          >
            <UIIcon icon={close} size={24} />
          </button>
        )}
        <button
          type="button"
          aria-label={t(message ? 'SAVE' : 'SEND')}
          aria-busy={isDue}
          className={classNames(styles.round, styles.submit)}
          disabled={!canSubmit}
          data-test-id={message ? undefined : TestIds.SendBtnId}
          onClick={pressButton}
        >
          {isDue ? (
            <UISpinner size={18} />
          ) : (
            <UIIcon icon={message ? checkmark : send} size={message ? 24 : 20} />
          )}
        </button>
      </div>
    </div>
  )
}
