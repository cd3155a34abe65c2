import {
  type RefObject,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import { useOnNetworkRecovery } from '@/core/http/useOnNetworkRecovery'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { untilSlidesRest } from '@/ui/slides/untilSlidesRest'
import { useToast } from '@/ui/toasts/ToastContext'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import type { ChatTarget } from './ChatTarget'
import type { ChatManager } from './history/ChatManager'
import type { MessageViewportControls } from './list/MessageViewport'

interface Options {
  target: ChatTarget
  /** The element of the chat, and the list in it, which is there once the state is "ready". */
  root: RefObject<HTMLElement | null>
  viewport: RefObject<MessageViewportControls | null>
  /** Runs the first load once the chat can hear what happens in the meantime. */
  listenFirst: (load: () => Promise<unknown>) => Promise<void>
  /**
   * Called when the first messages show, and whenever the person has come to see the newest ones: after a lost
   * connection, or because they have jumped or scrolled there.
   */
  onLoaded: () => void
}

/** Loads the messages that a chat opens with, and takes the person to where they want to be in it. */
export function useChatLoading(
  manager: ChatManager,
  { target, root, viewport, listenFirst, onLoaded }: Options,
) {
  const { t } = useTranslation()
  const { showFeedbackToast } = useToast()
  const reportFailure = useReportFailure('ChatManager')
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading')
  const openedFor = useRef<ChatTarget>(undefined)

  const load = async () => {
    setState('loading')
    // Messages from last time show without waiting for the network.
    const isKnown = !target.messageId && manager.reopen()
    const loading = listenFirst(() => (isKnown ? manager.catchUp() : manager.open(target.messageId)))
    try {
      if (!isKnown) await loading
    } catch (error) {
      logError('fetchMessagesFromHistory', 'fetchMessages', 'ChatManager', error)
      return setState('failed')
    }
    // Rows that are drawn while the page slides in would make it stutter.
    if (root.current) await untilSlidesRest(root.current)
    if (!root.current) return
    openedFor.current = target
    setState('ready')
  }
  const loadNow = useEffectEvent(load)
  useEffect(() => void loadNow(), [])
  useOnNetworkRecovery(() => state === 'failed' && load())

  // Even if the first load has failed, there may be something to show: what the person has written, or the newest
  // messages, which are also loaded after a lost connection. The rest then follows.
  const hasUnshownContent = useSyncExternalStore(
    manager.store.subscribe,
    () => state === 'failed' && (manager.hasUnsent || (!target.messageId && manager.store.isUpToDate())),
  )
  const showContent = useEffectEvent(() => {
    setState('ready')
    if (!manager.store.isUpToDate()) void manager.catchUp()
  })
  useLayoutEffect(() => {
    if (hasUnshownContent) showContent()
  }, [hasUnshownContent])

  const tellLoaded = useEffectEvent(onLoaded)
  useEffect(() => {
    // Nobody has seen messages that don't show yet.
    if (state !== 'ready') return
    const { store } = manager
    let wasSeen = store.isSeen()
    // Messages around a target count here, too, although they are not up to date.
    if (store.isWhole()) tellLoaded()
    return store.subscribe(() => {
      const isSeen = store.isSeen()
      if (isSeen && !wasSeen) tellLoaded()
      wasSeen = isSeen
    })
  }, [manager, state])

  const jumpToPresent = useCallback(
    async (sent?: Promise<boolean>) => {
      const jump = async () => {
        const hasLoaded = await manager.jumpToPresent()
        if (hasLoaded) requestAnimationFrame(() => viewport.current?.scrollToEnd())
      }
      try {
        await jump()
      } catch (error) {
        if (!(await sent)) return reportFailure('fetchMessages', 'jumpToPresent', error)
        // After an apology, people would write again what has arrived.
        await jump().catch((error) => logError('fetchMessages', 'jumpToPresent', 'ChatManager', error))
      }
    },
    [manager, viewport, reportFailure],
  )

  /** `sent` resolves to whether the message that the person wants to see has arrived. */
  const showNewest = useCallback(
    async (sent?: Promise<boolean>) => {
      if (manager.store.get().hasNewer) return jumpToPresent(sent)
      // Until the list shows, what is still loading is what it opens with, so that has to go on.
      if (viewport.current) manager.cancelJump()
      requestAnimationFrame(() => viewport.current?.scrollToEnd())
    },
    [manager, jumpToPresent, viewport],
  )

  const showMessage = async (id: string, isLoaded: boolean) => {
    if (viewport.current!.scrollToMessage(id)) return
    if (!isLoaded) {
      try {
        if (!(await manager.open(id))) return
      } catch (error) {
        return reportFailure('fetchMessages', 'showMessage', error)
      }
      // The list is drawn by then.
      await new Promise(requestAnimationFrame)
      if (viewport.current?.scrollToMessage(id)) return
    }
    // A link may contain anything. If it can't be a message of this chat, the newest ones show without a notice.
    if (manager.canOpenAt(id)) showFeedbackToast(t('MESSAGE_NOT_FOUND'), 'none')
  }
  const showTarget = useEffectEvent(() => {
    if (state !== 'ready') return
    const isLoaded = openedFor.current === target
    if (target.messageId) void showMessage(target.messageId, isLoaded)
    else if (!isLoaded) void showNewest()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each target, and for the first one once the list is there
  useLayoutEffect(() => showTarget(), [target, state])

  return { state, load, showNewest }
}
