import { throttle } from 'es-toolkit'
import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { type PushData, PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicFetch } from '@/core/realtime/useTopicFetch'
import { findConversationList, putFirst } from './conversationList'
import type { ConversationChange } from './refreshConversation'

type Count = PushData[typeof PushJsonAction.DM_UNREAD_COUNT]

/** The shortest time between two updates of the list, however many people write. */
const COUNT_INTERVAL_MS = 500

const COUNT = 'unreadMessageCount'
const TOTAL = 'unreadDirectMessagesCount'

/** `onMissing` is called for each conversation with new messages that is missing from the list. */
function storeCounts(
  environment: Environment,
  counts: readonly Count[],
  onMissing: (channelId: string) => void,
): void {
  commitPush(environment, [COUNT, TOTAL], (store) => {
    const newIds: string[] = []
    for (const count of counts) {
      const channel = store.get(count.channelId)
      const isLater = channel?.getValue('lastMessageSent') !== count.lastMessageSent
      if (count.hasNewMessage ?? isLater) newIds.push(count.channelId)
      channel?.setValue(count.unreadMessageCount, COUNT)
      channel?.setValue(count.lastMessageSent ?? null, 'lastMessageSent')
      store.getRoot().setValue(count.unreadDirectMessagesCount, TOTAL)
    }
    if (findConversationList(store)) for (const id of putFirst(store, newIds)) onMissing(id)
  })
}

/**
 * Keeps the person's conversations, their unread counts and the requests up to date, wherever they show. The components
 * that show them load what was pushed while there was no connection.
 */
export function ConversationListener() {
  const environment = useRelayEnvironment()
  const topicId = useMyTopicId()

  const [changes] = useState(() => new Map<string, ConversationChange>())
  const fetchChanges = useTopicFetch(topicId, async () => {
    // After a lost connection, there may be none.
    if (!changes.size) return
    const due = [...changes]
    changes.clear()
    const { refreshConversation } = await import('./refreshConversation')
    // The next ones wait for these, so that no late response brings back an older state.
    await Promise.all(
      due.map(([channelId, change]) =>
        refreshConversation(environment, channelId, change).catch((failure) => {
          // It is tried again, at the latest with the next change.
          if (!changes.has(channelId)) changes.set(channelId, change)
          throw failure
        }),
      ),
    )
  })
  const noteChange = (channelId: string, change: ConversationChange) => {
    // A new conversation is still new when its name has changed since.
    if (change !== 'changed' || !changes.has(channelId)) changes.set(channelId, change)
    fetchChanges()
  }
  const [counts] = useState(() => new Map<string, Count>())
  const [storeSoon] = useState(() => throttle((store: () => void) => store(), COUNT_INTERVAL_MS))
  useEffect(() => storeSoon.cancel, [storeSoon])
  usePush(topicId, PushJsonAction.DM_UNREAD_COUNT, (count) => {
    const hasNewMessage = counts.get(count.channelId)?.hasNewMessage || count.hasNewMessage
    // The latest one comes last, since it moves its conversation to the top.
    counts.delete(count.channelId)
    counts.set(count.channelId, { ...count, hasNewMessage })
    storeSoon(() => {
      storeCounts(environment, [...counts.values()], (id) => noteChange(id, 'added'))
      counts.clear()
    })
  })
  usePush(topicId, PushJsonAction.CONVERSATION_UPDATED, ({ channelId, change }) => {
    // Counts that still wait are from before this, and from before the new total that follows a removal.
    storeSoon.flush()
    noteChange(channelId, change)
  })
  usePush(topicId, PushJsonAction.USER_DM_UNREAD_COUNT, ({ unreadDirectMessagesCount }) =>
    commitPush(environment, [TOTAL], (store) => store.getRoot().setValue(unreadDirectMessagesCount, TOTAL)),
  )
  return null
}
