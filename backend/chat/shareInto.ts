import { isEqual } from 'es-toolkit'
import type { Person } from '../accounts/people'
import { requireUser } from '../accounts/requireUser'
import type { Club } from '../clubs/Club'
import type { Context } from '../subject'
import type { BackendData } from '../subjects'
import { isFriend } from '../users/friends/isFriend'
import { getWritableChannel } from './getWritableChannel'
import { postMessage } from './messages/postMessage'
import { writeMessage } from './messages/StoredMessage'
import { openConversation } from './openConversation'

/** The id of a friend stands for the conversation with them, which is created for the first message. */
export const findConversation = (data: BackendData, { id: myId }: Person, id: string): string =>
  isFriend(data, myId, id) ? openConversation(data, [myId, id]).id : id

/** What is sent: a type of message that only the backend creates, with its data. */
interface Shared {
  messageType: 'reminder' | 'map-object-share' | 'club-invitation'
  metadata: Record<string, unknown>
}

const HOUR_MS = 3_600_000

/** If the response was lost and the app asks again, this is the last thing that the person has sent there. */
function findShared({ messages }: BackendData, channelId: string, senderId: string, { metadata }: Shared) {
  const latest = messages.get(channelId).findLast((message) => message.senderId === senderId)
  return latest && isEqual(latest.metadata, metadata) && latest.sentAt > Date.now() - HOUR_MS ? latest : null
}

/**
 * Sends something to conversations in which the caller may write. `check` can throw to refuse one because of its club.
 */
export function shareInto(
  context: Context,
  ids: readonly string[],
  shared: Shared,
  check?: (club: Club | undefined) => void,
) {
  const me = requireUser(context)
  const channelIds = ids.map((id) => findConversation(context.data, me, id))
  for (const channelId of channelIds) {
    const { club } = getWritableChannel(context, channelId)
    check?.(club)
  }
  const messages = channelIds.map(
    (channelId) =>
      findShared(context.data, channelId, me.id, shared) ??
      postMessage(context, channelId, me.id, writeMessage('', shared)),
  )
  return { pubnubTimetokens: [], chatv2MessageIds: messages.map(({ messageId }) => messageId) }
}
