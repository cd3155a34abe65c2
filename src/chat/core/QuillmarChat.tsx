import { type ReactNode, useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { QuillmarChat_me$key } from '@/__generated__/QuillmarChat_me.graphql'
import type { QuillmarChat_quillmarChannel$key } from '@/__generated__/QuillmarChat_quillmarChannel.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useOnReturn } from '@/core/state/useOnReturn'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { canMoveFocus } from '@/ui/layers/canMoveFocus'
import { ReportContext } from '@/ui/people/ReportContext'
import { TestIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { ChatMessageControls } from './actions/ChatMessageControls'
import { type Chat, ChatContext } from './ChatContext'
import type { ChatTarget } from './ChatTarget'
import { ChatActionsLeft } from './composer/buttons/ChatActionsLeft'
import { ChatComposer } from './composer/ChatComposer'
import { getDraft } from './composer/Draft'
import type { WrittenText } from './composer/WrittenText'
import { getChatManager } from './history/getChatManager'
import { JumpToPresentBar } from './list/JumpToPresentBar'
import { MessageViewport, type MessageViewportControls } from './list/MessageViewport'
import type { ChatMessage, MentionedChannel, MentionedUser } from './message/ChatMessage'
import { ChatMessageType } from './message/ChatMessageType'
import { messageIdToTime } from './message/messageId'
import { ChannelPresence } from './presence/ChannelPresence'
import styles from './QuillmarChat.module.css'
import { MESSAGE_ITEMS } from './row/MESSAGE_ITEMS'
import { MessageListItem } from './row/MessageListItem'
import type { Publish, PublishMessage } from './sending/Outbox'
import { findEnd } from './store/LoadedMessages'
import { useChatLoading } from './useChatLoading'
import { useChatPushes } from './useChatPushes'
import { useSeenMark } from './useSeenMark'
import { useWarningTracking } from './useWarningTracking'

interface Props {
  me: QuillmarChat_me$key
  quillmarChannel: QuillmarChat_quillmarChannel$key
  /** Sends a message with its pictures. Resolves to the server id, and rejects with the whole error. */
  publishMessage: PublishMessage
  reportContext: ReportContext
  placeholder: string
  /** Shown in an empty chat. */
  initialStateMessage: string
  /** Shown in place of the composer if the person can't write. With `true`, the chat has a text of its own for that. */
  readOnly?: ReactNode
  /** Whether the person can't react, either. */
  isVisitor?: boolean
  /** Where the chat opens, by default at the newest messages. A message that it names is highlighted. */
  target?: ChatTarget
  /** In milliseconds since 1970. Earlier messages are not part of this chat. It is read when the chat opens. */
  minTimestamp?: number
  /** Leaves out messages from people who have blocked this person. At a place, they would give away who is there. */
  hidesBlockers?: boolean
  enablePinnedMessages?: boolean
  canAdminDeleteMessage?: boolean
  /** Finds people for a text that begins with "@". Without it, nobody can be mentioned. */
  fetchMentionSuggestions?: (search: string, signal: AbortSignal) => Promise<readonly MentionedUser[]>
  /** Finds text channels for a text that begins with "#". */
  fetchHashtagSuggestions?: (search: string, signal: AbortSignal) => Promise<readonly MentionedChannel[]>
  /** The shortest time between two messages. More than a second is slow mode, and people are told. */
  rateLimitMs?: number
  /** Called before a new message is sent. It goes when `send` is called. Until then, its text stays in the field. */
  onBeforeSendMessage?: (written: WrittenText, send: () => void) => void
  /** Shown among the composer's buttons, after the one for photos. */
  composerAction?: ReactNode
  /** Shown between the messages and the composer. */
  aboveComposer?: ReactNode
  userIdsWithBeacons?: Chat['userIdsWithBeacons']
  raidLobbyHostUserId?: Chat['raidLobbyHostUserId']
  /** The code of a game, whose stickers are offered besides the general ones. Badges from other games are hidden. */
  game?: string
  disableStickers?: boolean
  /** Lets the chat scroll to a message by its server id. */
  jumpToMessage?: (chatv2MessageId: string) => void
  /**
   * Called when the first messages are there, and each time the person has come to see the newest ones since, with the
   * server id of the last one.
   */
  onChatLoaded?: (newestId?: string) => void
  /** Called with each message that is pushed, and whether it is new and the person sees it. */
  onNewChatMessage?: (message: ChatMessage, wasAdded: boolean) => void
}

const NEWEST: ChatTarget = {}

/** The chat of one channel. Give it the channel's id as its key. */
export function QuillmarChat({
  publishMessage,
  reportContext,
  placeholder,
  initialStateMessage,
  readOnly = false,
  isVisitor = false,
  target = NEWEST,
  minTimestamp,
  hidesBlockers = false,
  enablePinnedMessages = false,
  canAdminDeleteMessage = false,
  fetchMentionSuggestions,
  fetchHashtagSuggestions,
  rateLimitMs,
  onBeforeSendMessage,
  composerAction,
  aboveComposer,
  userIdsWithBeacons,
  raidLobbyHostUserId,
  game,
  disableStickers,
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
  const { hasFeatureFlag } = useFeatureFlags()
  const [manager] = useState(() => getChatManager(environment, channel, { minTimestamp }))
  const root = useRef<HTMLDivElement>(null)
  const viewport = useRef<MessageViewportControls>(null)
  const bottom = useRef<HTMLDivElement>(null)
  // The button that let the person write has gone. The focus moves on to the composer's area, but not into the text
  // field, where a keyboard would cover the messages.
  const canWrite = !readOnly
  useOnReturn(canWrite, () => canMoveFocus() && bottom.current!.focus({ preventScroll: true }))

  // Comes before the mark, because it notes the gap when somebody returns from another app.
  const listenFirst = useChatPushes(manager, { ...channel, userId: me.id, onNewChatMessage })
  const markSeen = useSeenMark(channel.id, manager.store)
  useEffect(() => {
    manager.outbox.pauseMs = rateLimitMs ?? 0
  }, [manager, rateLimitMs])
  const resume = useEffectEvent(() => void manager.outbox.resume(me.id, publishMessage))
  useEffect(() => {
    manager.outbox.isOpen = true
    resume()
    return () => {
      manager.outbox.isOpen = false
      manager.close()
    }
  }, [manager])

  useWarningTracking(manager, channel)
  const onLoaded = () => {
    const newestId = findEnd(manager.store.get(), 'down')
    onChatLoaded?.(newestId)
    if (newestId) markSeen(messageIdToTime(newestId))
  }
  const { state, load, showNewest } = useChatLoading(manager, {
    target,
    root,
    viewport,
    listenFirst,
    onLoaded,
  })

  const send = useCallback(
    async (message: ChatMessage, publish: Publish) => {
      const sent = manager.outbox.send(message, publish)
      // People want to see what they have written, even if they were reading further up.
      void showNewest(sent)
      const hasArrived = await sent
      if (hasArrived) markSeen()
      return hasArrived
    },
    [manager, showNewest, markSeen],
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
  const hasPins = hasFeatureFlag(FeatureFlag.PINNING_MESSAGES_ENABLED)
  const canPin = enablePinnedMessages && hasPins
  const chat = useMemo(
    (): Chat => ({
      channelId: channel.id,
      clubId: channel.club?.id,
      user,
      reportContext,
      game,
      manager,
      userIdsWithBeacons,
      raidLobbyHostUserId,
      canAdminDeleteMessage,
      hidesBlockers,
      hasLegalHold: me.hasLegalHold,
      enablePinnedMessages: canPin,
      isVisitor,
      send,
      showNewest,
      jumpToMessage,
      setMessageToEdit: canWrite
        ? (message) => getDraft(environment, channel.id, user.id).edit(message)
        : undefined,
    }),
    [
      channel.id,
      channel.club?.id,
      user,
      reportContext,
      game,
      manager,
      userIdsWithBeacons,
      raidLobbyHostUserId,
      canAdminDeleteMessage,
      hidesBlockers,
      me.hasLegalHold,
      canPin,
      isVisitor,
      send,
      showNewest,
      jumpToMessage,
      canWrite,
      environment,
    ],
  )
  const { hasUserBlockedMe } = useBlockedUsers()
  const isMessageHiddenEntirely = useCallback(
    ({ messageType, metadata, sender }: ChatMessage) =>
      (hidesBlockers && hasUserBlockedMe(sender.id)) ||
      !MESSAGE_ITEMS.has(messageType) ||
      (messageType === ChatMessageType.USER_ACTION && !hasPins) ||
      // The players of a raid are strangers, who can only tap ready-made messages. Typed ones were sent without the app.
      (messageType === ChatMessageType.MARKDOWN && reportContext === ReportContext.RAID_LOBBY_CHAT) ||
      (messageType === ChatMessageType.MRL_RAID_INVITE_RECEIVED &&
        metadata.mrlRaidLobbyRecipientId !== me.id),
    [me.id, hasPins, hidesBlockers, hasUserBlockedMe, reportContext],
  )

  return (
    <ChatContext value={chat}>
      <ChannelPresence channelId={channel.id} />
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
                  isOpenedAtEnd={!target.messageId}
                  isMessageHiddenEntirely={isMessageHiddenEntirely}
                  renderMessage={(message, isFirstMessageInGroup) => (
                    <MessageListItem
                      key={message.id}
                      message={message}
                      isFirstMessageInGroup={isFirstMessageInGroup}
                      isHighlighted={
                        target.messageId !== undefined && message.chatv2MessageId === target.messageId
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
                <JumpToPresentBar store={manager.store} showNewest={showNewest} next={bottom} />
              </>
            )}
          </div>
          {aboveComposer}
          <div ref={bottom} tabIndex={-1} className={styles.bottom}>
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
                onBeforeSendMessage={onBeforeSendMessage}
              >
                <ChatActionsLeft game={game} disableStickers={disableStickers}>
                  {composerAction}
                </ChatActionsLeft>
              </ChatComposer>
            )}
          </div>
        </div>
      </ChatMessageControls>
    </ChatContext>
  )
}
