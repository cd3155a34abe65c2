import { isMessageId, messageIdToTime } from '../../../src/chat/core/message/messageId'
import { signedIn } from '../../accounts/signedIn'
import { Refusal } from '../../graphql/Refusal'
import type { Context } from '../../subject'
import type { Channel } from '../chat'
import { postMessage } from './postMessage'
import type { StoredMessage, WrittenMessage } from './StoredMessage'

/** Cards and notices come of something else that people do. */
const WRITTEN = ['markdown', 'canned', 'sticker']

/** A message takes longer to get here at one time than at another, so this is less than the app waits. */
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
 * Devices send a message again when the answer is lost, and some do so while the first one is still on its way. So
 * nothing may wait between the search for it and the new message.
 */
export function postOnce(context: Context, channel: Channel, written: WrittenMessage): StoredMessage {
  const { id } = signedIn(context)
  const { id: channelId } = channel
  // One that looks like an id of the server could stand for somebody else's message.
  if (isMessageId(written.id)) throw new Refusal('This is no id of a device')
  const sent = context.data.messages.findSent(channelId, written.id)
  if (sent && sent.senderId !== id) throw new Refusal('This id belongs to another message')
  if (!sent) refuseHaste(context, channel)
  return sent ?? postMessage(context, channelId, id, written)
}
