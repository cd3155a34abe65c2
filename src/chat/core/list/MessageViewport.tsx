import {
  type ReactNode,
  type Ref,
  useDeferredValue,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useSyncExternalStore,
} from 'react'
import { TestIds } from '@/ui/test-ids'
import { useScrollingByKeyboard } from '@/ui/viewport/useScrollingByKeyboard'
import type { ChatManager } from '../history/ChatManager'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatLoadMorePlaceholder } from './ChatLoadMorePlaceholder'
import { computeMessageGroups } from './computeMessageGroups'
import styles from './MessageViewport.module.css'
import { ScrollAnchor } from './ScrollAnchor'

export interface MessageViewportControls {
  scrollToEnd(): void
  /** By the server's id. False if the message is not loaded. */
  scrollToMessage(chatv2MessageId: string): boolean
}

/** They fill a large screen. */
const FIRST_ROWS = 30

interface Props {
  manager: ChatManager
  /** Whether the chat opens at its end, not around a message. */
  isOpenedAtEnd: boolean
  /** Messages for which this is true have no row at all. */
  isMessageHiddenEntirely: (message: ChatMessage) => boolean
  /** Renders one row, as an element that is rendered again only when its props change. */
  renderMessage: (message: ChatMessage, isFirstMessageInGroup: boolean) => ReactNode
  /** Stands in for the list while that is empty. */
  children?: ReactNode
  ref?: Ref<MessageViewportControls>
}

/** The messages, in a column that keeps what somebody is reading in place. */
export function MessageViewport({
  manager,
  isOpenedAtEnd,
  isMessageHiddenEntirely,
  renderMessage,
  children,
  ref,
}: Props) {
  const { store } = manager
  const { messages: sent, unsent, hasOlder, hasNewer } = useSyncExternalStore(store.subscribe, store.get)
  const viewport = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const list = useRef<HTMLDivElement>(null)
  const anchor = useRef<ScrollAnchor>(null)
  useScrollingByKeyboard(viewport, content)

  // The end shows at once. What is above it follows without holding anybody up.
  const isWhole = useDeferredValue(true, !isOpenedAtEnd)
  const messages = useMemo(() => {
    const all = hasNewer ? sent : [...sent, ...unsent]
    const shown = all.filter((message) => !isMessageHiddenEntirely(message))
    return isWhole ? shown : shown.slice(-FIRST_ROWS)
  }, [sent, unsent, hasNewer, isMessageHiddenEntirely, isWhole])
  const beginnings = useMemo(() => computeMessageGroups(messages), [messages])

  useLayoutEffect(() => {
    const created = new ScrollAnchor(viewport.current!, content.current!, list.current!, (isAtEnd) => {
      store.isReadingOlder = !isAtEnd
    })
    anchor.current = created
    return () => created.close()
  }, [store])
  // biome-ignore lint/correctness/useExhaustiveDependencies: new messages move what somebody is reading
  useLayoutEffect(() => {
    anchor.current!.hasNewest = !hasNewer
    anchor.current!.keep()
  }, [messages, hasNewer])
  useEffect(
    () => () => {
      store.isReadingOlder = false
    },
    [store],
  )
  // A tap on the messages closes the keyboard.
  useEffect(() => {
    const view = viewport.current!
    const leaveInput = () => {
      const { activeElement } = document
      if (activeElement instanceof HTMLElement && !view.contains(activeElement)) activeElement.blur()
    }
    view.addEventListener('click', leaveInput)
    return () => view.removeEventListener('click', leaveInput)
  }, [])

  useImperativeHandle(ref, () => ({
    scrollToEnd: () => anchor.current!.scrollToEnd(),
    scrollToMessage(id) {
      const row = list.current!.querySelector(`[data-message-id="${CSS.escape(id)}"]`)
      if (row) anchor.current!.scrollToMessage(row)
      return Boolean(row)
    },
  }))

  const rows = messages.map((message) => renderMessage(message, beginnings.has(message.id)))
  const newsAt = messages.findLastIndex(store.isOld) + 1
  return (
    <div ref={viewport} className={styles.viewport}>
      <div ref={content} className={styles.content} data-test-id={TestIds.ChatWindow}>
        {messages.length === 0 && !hasOlder && children}
        {hasOlder && isWhole && (
          <ChatLoadMorePlaceholder
            viewport={viewport}
            neighbour={sent[0]?.id}
            load={() => manager.loadMore('up')}
          />
        )}
        <div ref={list} role="log" aria-live="off">
          <div>{rows.slice(0, newsAt)}</div>
          {/* Screen readers read out what comes here, but not the pages that load. */}
          <div aria-live="polite">{rows.slice(newsAt)}</div>
        </div>
        {hasNewer && (
          <ChatLoadMorePlaceholder
            viewport={viewport}
            neighbour={sent.at(-1)?.id}
            load={() => manager.loadMore('down')}
          />
        )}
      </div>
    </div>
  )
}
