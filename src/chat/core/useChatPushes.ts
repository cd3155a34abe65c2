import { useEffect, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { usePushGateway, usePushHandler } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useOnReturn } from '@/core/state/useOnReturn'
import { delay } from '@/core/time/timeout'
import type { ChatManager } from './history/ChatManager'
import type { ChatMessage } from './message/ChatMessage'
import { createBotMessage } from './message/chatMessageBuilders'
import { readMessage } from './message/readMessage'
import { getSendQueue } from './sending/SendQueue'

interface Options {
  /** Topics of the push gateway: this one is for what is done to messages, the next for the messages themselves. */
  topicId: string
  chatV2TopicId: string
  userId: string
  /** Called with each message that is pushed, and whether it is new and the person sees it. */
  onNewChatMessage?: (message: ChatMessage, wasAdded: boolean) => void
}

/** How long the first messages wait for the gateway. */
const LISTEN_MS = 500

/**
 * Keeps an open conversation up to date with what others do, and with what the person does on other devices. Load its
 * first messages through the returned function. Otherwise, pushes from before the gateway has confirmed the topics
 * would be missing.
 */
export function useChatPushes(
  manager: ChatManager,
  { topicId, chatV2TopicId, userId, onNewChatMessage }: Options,
): (load: () => Promise<unknown>) => Promise<void> {
  const { store } = manager
  const environment = useRelayEnvironment()
  const { pushGatewayChatv2Namespace, subscribeToTopics } = usePushGateway()
  const listening = useRef<Promise<unknown>>(undefined)
  // This has to come before the handlers below, which don't wait for an answer.
  useEffect(() => {
    listening.current = Promise.all([
      subscribeToTopics([chatV2TopicId], pushGatewayChatv2Namespace),
      subscribeToTopics([topicId]),
    ])
    return () => {
      listening.current = undefined
    }
  }, [topicId, chatV2TopicId, pushGatewayChatv2Namespace, subscribeToTopics])

  const catchUp = () => void manager.catchUp()
  const reconnect = () => {
    getSendQueue(environment).noticeReconnection()
    catchUp()
  }
  const change = (id: string, changes: Partial<ChatMessage>) =>
    store.change({ id, change: (message) => ({ ...message, ...changes }) })

  usePushHandler(
    chatV2TopicId,
    'CHAT_MESSAGE',
    (push) => {
      const message = readMessage(push)
      if (!message) return
      // It pretends to be from somebody else. The history says who has sent it.
      if (push.senderId && push.senderId !== message.sender.id) return catchUp()
      const wasAdded = manager.receive(message)
      onNewChatMessage?.(message, wasAdded)
    },
    pushGatewayChatv2Namespace,
  )
  usePushHandler(chatV2TopicId, 'MISSED_PUSHES', reconnect, pushGatewayChatv2Namespace)
  // Phones cut the connection of an app in the background, and the gateway notices that only after a while.
  useOnReturn(useIsAppActive(), reconnect)

  usePush(topicId, PushJsonAction.DELETE_MESSAGE, ({ deletedChatv2MessageId }) =>
    store.change({ remove: deletedChatv2MessageId }),
  )
  usePush(topicId, PushJsonAction.EDIT_MESSAGE, ({ editedChatv2MessageId, updatedMessage }) => {
    const { id, content, metadata } = updatedMessage
    store.change({
      id,
      change(message) {
        // Somebody may have given their own message the id of another one, to change its text.
        if (message.chatv2MessageId && message.chatv2MessageId !== editedChatv2MessageId) return message
        return {
          ...message,
          content,
          metadata: { ...message.metadata, ...metadata },
          hasBeenEdited: true,
        }
      },
    })
  })
  usePush(topicId, PushJsonAction.PIN_MESSAGE, ({ chatv2MessageId, pinnedByUser: { id, username } }) =>
    change(chatv2MessageId, { isPinned: true, pinnedByUser: { id, displayName: username } }),
  )
  usePush(topicId, PushJsonAction.UNPIN_MESSAGE, ({ chatv2MessageId }) =>
    change(chatv2MessageId, { isPinned: false, pinnedByUser: undefined }),
  )
  usePush(topicId, PushJsonAction.REACTION, (push) => manager.reactions.receive(push, userId))
  usePush(topicId, PushJsonAction.MODERATION, ({ chatv2MessageId, moderationStatus }) => {
    if (moderationStatus !== 'flagged') return change(chatv2MessageId, { moderationStatus })
    // The message may have come a moment ago, and still be waiting.
    store.flush()
    const message = store.find(chatv2MessageId)
    if (message?.sender.id === userId) store.change({ add: createBotMessage('MESSAGE_REMOVED', message) })
    store.change({ remove: chatv2MessageId })
  })

  return async (load) => {
    let isListening = false
    const subscription = listening.current!
    const confirmed = subscription.then(() => {
      isListening = true
    })
    await Promise.race([confirmed, delay(LISTEN_MS)])
    // What loads once the person has left would count as up to date when they come back.
    if (!listening.current) return
    const isEarly = !isListening
    await load()
    if (!isEarly) return
    void confirmed.then(() => {
      // By then, the person may have left.
      if (listening.current === subscription) catchUp()
    })
  }
}
