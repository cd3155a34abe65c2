import {
  type ReactNode,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { QuillmarChat_me$key } from '@/__generated__/QuillmarChat_me.graphql'
import type { QuillmarChat_quillmarChannel$key } from '@/__generated__/QuillmarChat_quillmarChannel.graphql'
import { useActivityV2 } from '@/activity/unseen/ActivityV2Context'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { onNetworkReturn } from '@/core/http/networkReturns'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import type { ReportContext } from '@/ui/people/ReportContext'
import { slidesRest } from '@/ui/slides/slidesRest'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { ChatMessageControls } from './actions/ChatMessageControls'
import { type Chat, ChatContext } from './ChatContext'
import { ChatComposer } from './composer/ChatComposer'
import { getDraft } from './composer/Draft'
import { closeChat, openChat } from './history/openChats'
import { JumpToPresentBar } from './list/JumpToPresentBar'
import { MessageViewport, type MessageViewportControls } from './list/MessageViewport'
import type { ChatMessage, MentionedChannel, MentionedUser } from './message/ChatMessage'
import { ChatMessageType } from './message/ChatMessageType'
import { messageIdToTime } from './message/messageId'
import styles from './QuillmarChat.module.css'
import { MessageListItem } from './row/MessageListItem'
import type { Delivery } from './sending/Outbox'
import { useChatPushes } from './useChatPushes'

interface Props {
  me: QuillmarChat_me$key
  quillmarChannel: QuillmarChat_quillmarChannel$key
  /** Sends a message with its pictures and gives the server id. Rejects with the whole error. */
  publishMessage: (message: ChatMessage, files: readonly File[]) => Promise<string | null | undefined>
  reportContext: ReportContext
  shouldHideMessage: (message: ChatMessage) => boolean
  placeholder: string
  /** Stands in an empty chat. */
  initialStateMessage: string
  /** Stands in place of the composer where the person can't write. With `true`, the chat says so itself. */
  readOnly?: ReactNode
  /** The server id of the message at which the chat opens, and which it marks. */
  targetMessageId?: string
  /** Another value says that the person has opened the chat anew, for its newest message. */
  opening?: string
  enablePinnedMessages?: boolean
  canAdminDeleteMessage?: boolean
  /** Finds people for a text that begins with "@". Without it, nobody can be mentioned. */
  fetchMentionSuggestions?: (search: string) => Promise<readonly MentionedUser[]>
  /** Finds text channels for a text that begins with "#". */
  fetchHashtagSuggestions?: (search: string) => Promise<readonly MentionedChannel[]>
  /** The least time between two messages. Above a second, it is the slow mode, and people are told. */
  rateLimitMs?: number
  /** The buttons beside the text, such as `ChatActionAddImageBtn`. */
  composerActions?: ReactNode
  /** Lets the chat scroll to a message by its server id. */
  jumpToMessage: (chatv2MessageId: string) => void
  /** Hears when the first messages are there, and each time that the person has gone to the newest ones. */
  onChatLoaded?: () => void
  /** Hears of each message that is pushed, and whether it is new and shows now. */
  onNewChatMessage?: (message: ChatMessage, wasAdded: boolean) => void
}

/** The chat of one channel. Give it the channel's id as its key. */
export function QuillmarChat({
  publishMessage,
  reportContext,
  shouldHideMessage,
  placeholder,
  initialStateMessage,
  readOnly = false,
  targetMessageId,
  opening,
  enablePinnedMessages = false,
  canAdminDeleteMessage = false,
  fetchMentionSuggestions,
  fetchHashtagSuggestions,
  rateLimitMs,
  composerActions,
  jumpToMessage,
  onChatLoaded,
  onNewChatMessage,
  ...refs
}: Props) {
  const me = useFragmentData(
    graphql`
      fragment QuillmarChat_me on User {
        id
        displayName
        avatarUrl
        hasLegalHold
        badges {
          badgeType
          alias
        }
      }
    `,
    refs.me,
  )
  const channel = useFragmentData(
    graphql`
      fragment QuillmarChat_quillmarChannel on Channel {
        id
        topicId
        chatV2TopicId
        club {
          id
        }
      }
    `,
    refs.quillmarChannel,
  )
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast, showFeedbackToast } = useToast()
  const { hasFeatureFlag } = useFeatureFlags()
  const activity = useActivityV2()
  const [manager] = useState(() => openChat(environment, channel))
  const viewport = useRef<MessageViewportControls>(null)
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading')
  const root = useRef<HTMLDivElement>(null)
  /** The target around which the first messages were loaded. */
  const openedAt = useRef<string>(undefined)
  /** Somebody may ask twice for the same message. */
  const [jumps, setJumps] = useState(0)

  const listenFirst = useChatPushes(manager, { ...channel, userId: me.id, onNewChatMessage })

  const load = async () => {
    setState('loading')
    try {
      await listenFirst(() => manager.open(targetMessageId))
    } catch (error) {
      logError('fetchMessagesFromHistory', 'fetchMessages', 'ChatManager', error)
      return setState('failed')
    }
    // Rows that are drawn while the page slides in would make it stutter.
    if (root.current) await slidesRest(root.current)
    if (!root.current) return
    openedAt.current = targetMessageId
    setState('ready')
    onChatLoaded?.()
    const newest = manager.store.get().messages.findLast(({ chatv2MessageId }) => chatv2MessageId)
    if (newest) activity.updateEntityLastSeen(channel.id, messageIdToTime(newest.chatv2MessageId!))
  }
  const begin = useEffectEvent(() => {
    activity.increaseEntityActivityCounter(channel.id)
    activity.updateEntityLastSeen(channel.id, Date.now())
    load()
  })
  const end = useEffectEvent(() => {
    activity.updateEntityLastSeen(channel.id, Date.now())
    activity.reduceEntityActivityCounter(channel.id)
    closeChat(environment, channel, manager)
  })
  useEffect(() => {
    begin()
    return () => end()
  }, [])
  const loadAgain = useEffectEvent(load)
  useEffect(() => (state === 'failed' ? onNetworkReturn(() => loadAgain()) : undefined), [state])

  /** Shows the message that was asked for, and loads the part around it where it is missing. */
  const showTarget = useEffectEvent(async () => {
    if (!targetMessageId || state !== 'ready') return
    const isLoaded = openedAt.current === targetMessageId
    openedAt.current = undefined
    if (viewport.current!.scrollToMessage(targetMessageId)) return
    if (!isLoaded) {
      try {
        await manager.open(targetMessageId)
      } catch (error) {
        logError('fetchMessages', 'showTarget', 'ChatManager', error)
        return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      }
      // The list is drawn by then.
      await new Promise(requestAnimationFrame)
      if (viewport.current?.scrollToMessage(targetMessageId)) return
    }
    // A link may name anything. Then the newest messages are there.
    if (manager.canOpenAt(targetMessageId)) showFeedbackToast(t('MESSAGE_NOT_FOUND'), 'none')
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each wish counts, and the first once the list is there
  useLayoutEffect(() => void showTarget(), [targetMessageId, jumps, state])
  const jumpTo = useCallback(
    (chatv2MessageId: string) => {
      jumpToMessage(chatv2MessageId)
      setJumps((count) => count + 1)
    },
    [jumpToMessage],
  )

  const jumpToPresent = useCallback(async () => {
    try {
      await manager.jumpToPresent()
      onChatLoaded?.()
      requestAnimationFrame(() => viewport.current?.scrollToEnd())
    } catch (error) {
      logError('fetchMessages', 'jumpToPresent', 'ChatManager', error)
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
  }, [manager, onChatLoaded, showErrorToast, t])

  const showNewest = useCallback(async () => {
    if (manager.store.get().hasNewer) await jumpToPresent()
    else requestAnimationFrame(() => viewport.current?.scrollToEnd())
  }, [manager, jumpToPresent])

  const openAnew = useEffectEvent(() => {
    if (state === 'ready') void showNewest()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening counts
  useEffect(() => openAnew(), [opening])

  const send = useCallback(
    async (message: ChatMessage, delivery: Delivery) => {
      const sent = manager.send(message, delivery)
      // Whoever writes wants to see it, also after reading further up.
      void showNewest()
      const hasArrived = await sent
      if (hasArrived) activity.updateEntityLastSeen(channel.id, Date.now())
      return hasArrived
    },
    [manager, showNewest, activity, channel.id],
  )

  const user = useMemo(
    () => ({
      id: me.id,
      username: me.displayName ?? '',
      avatarUrl: me.avatarUrl ?? undefined,
      badges: me.badges,
    }),
    [me],
  )
  const canPin = enablePinnedMessages && hasFeatureFlag(FeatureFlag.PINNING_MESSAGES_ENABLED)
  const chat = useMemo(
    (): Chat => ({
      channelId: channel.id,
      user,
      reportContext,
      manager,
      shouldHideMessage,
      canAdminDeleteMessage,
      hasLegalHold: me.hasLegalHold,
      enablePinnedMessages: canPin,
      send,
      showNewest,
      jumpToMessage: jumpTo,
      setMessageToEdit: readOnly ? undefined : (message) => getDraft(environment, channel.id).edit(message),
    }),
    [
      channel.id,
      user,
      reportContext,
      manager,
      shouldHideMessage,
      canAdminDeleteMessage,
      me.hasLegalHold,
      canPin,
      send,
      showNewest,
      jumpTo,
      readOnly,
      environment,
    ],
  )
  const isMessageHiddenEntirely = useCallback(
    ({ isHiddenByServer, messageType, metadata }: ChatMessage) =>
      isHiddenByServer === true ||
      (messageType === ChatMessageType.MRL_RAID_INVITE_RECEIVED &&
        metadata.mrlRaidLobbyRecipientId !== me.id),
    [me.id],
  )

  return (
    <ChatContext value={chat}>
      <ChatMessageControls>
        <div ref={root} className={styles.chat}>
          <div className={styles.messages}>
            {state === 'loading' && (
              <div className={styles.loading} data-test-id={TestIds.ChatLoadingSpnnerId}>
                <UIDelayedSpinner />
              </div>
            )}
            {state === 'failed' && <ErrorPanel errorMessage={t('CANNOT_CONNECT_TO_CHAT')} reload={load} />}
            {state === 'ready' && (
              <>
                <MessageViewport
                  ref={viewport}
                  manager={manager}
                  isOpenedAtEnd={!targetMessageId}
                  isMessageHiddenEntirely={isMessageHiddenEntirely}
                  renderMessage={(message, isFirstMessageInGroup) => (
                    <MessageListItem
                      key={message.id}
                      message={message}
                      isFirstMessageInGroup={isFirstMessageInGroup}
                      isHighlighted={
                        targetMessageId !== undefined && message.chatv2MessageId === targetMessageId
                      }
                    />
                  )}
                >
                  <div className={styles.empty}>
                    <UIText variant="h3" color="medium">
                      {initialStateMessage}
                    </UIText>
                  </div>
                </MessageViewport>
                <JumpToPresentBar store={manager.store} jumpToPresent={jumpToPresent} />
              </>
            )}
          </div>
          {readOnly ? (
            <div className={styles.readOnly} data-chat-component="read-only-bar">
              {readOnly === true ? <UIText color="medium">{t('READ_ONLY_ENABLED')}</UIText> : readOnly}
            </div>
          ) : (
            <ChatComposer
              placeholder={placeholder}
              fetchMentionSuggestions={fetchMentionSuggestions}
              fetchHashtagSuggestions={fetchHashtagSuggestions}
              publishMessage={publishMessage}
              rateLimitMs={rateLimitMs}
            >
              {composerActions}
            </ChatComposer>
          )}
        </div>
      </ChatMessageControls>
    </ChatContext>
  )
}
