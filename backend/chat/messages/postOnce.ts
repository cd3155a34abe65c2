import { isMessageId, messageIdToTime } from '../../../src/chat/core/message/messageId'
import { requireUser } from '../../accounts/requireUser'
import { Refusal } from '../../graphql/Refusal'
import type { Context } from '../../subject'
import type { Channel } from '../chat'
import { postMessage } from './postMessage'
import type { StoredMessage, WrittenMessage } from './StoredMessage'

/** Messages that people write. Cards and notices result from other things that they do. */
const WRITTEN = ['markdown', 'canned', 'sticker']

/** Less than the app waits, since some messages take longer to get here than others. */
const SLOW_MODE_MS = 4500

function refuseHaste({ caller, data }: Context, { id, isSlowModeEnabled }: Channel): void {
  const latest =
    isSlowModeEnabled &&
    data.messages
      .get(id)
      .findLast(({ senderId, messageType }) => senderId === caller?.id && WRITTEN.includes(messageType))
  if (latest && messageIdToTime(latest.messageId) > Date.now() - SLOW_MODE_MS)
    throw new Refusal('There are some seconds between two messages here')
}

/**
 * Posts a message unless it has arrived before. Devices send one again when the response is lost, and some do so while
 * the first one is still on its way. So nothing may be awaited between the search for it and the new message.
 */
export function postOnce(context: Context, channel: Channel, written: WrittenMessage): StoredMessage {
  const { id } = requireUser(context)
  const { id: channelId } = channel
  // An id that looks like the server's could stand for somebody else's message.
  if (isMessageId(written.id)) throw new Refusal('This is no id of a device')
  const sent = context.data.messages.findSent(channelId, written.id)
  if (sent && sent.senderId !== id) throw new Refusal('This id belongs to another message')
  if (!sent) refuseHaste(context, channel)
  return sent ?? postMessage(context, channelId, id, written)
}
