import type { RecordSourceProxy } from 'relay-runtime'
import { logError } from '@/core/reporting/logError'

interface UnreadCounts {
  readonly unreadDirectMessagesCount: number
  readonly unreadMentionsCount: number
}

/** For when all of a channel has been seen: updates the marks on the tab bar, and what the channel's row shows. */
export function updateMessageAndMentionCounts(
  store: RecordSourceProxy,
  { unreadDirectMessagesCount, unreadMentionsCount }: UnreadCounts,
  channelId: string,
): void {
  try {
    const channel = store.get(channelId)
    channel?.setValue(0, 'unreadMentionsCount')
    channel?.setValue(0, 'unreadMessageCount')
    store.getRoot().setValue(unreadDirectMessagesCount, 'unreadDirectMessagesCount')
    store.getRoot().setValue(unreadMentionsCount, 'unreadMentionsCount')
  } catch (error) {
    const name = 'updateMessageAndMentionCounts'
    logError(name, name, name, error)
  }
}
