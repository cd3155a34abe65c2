import { Refusal } from '../../graphql/Refusal'
import type { Context } from '../../subject'
import { getMyChannel } from '../getMyChannel'
import type { StoredMessage } from './StoredMessage'

/** Finds a message by the server's id. Throws unless it exists and the caller may read its conversation. */
export function getMessage(context: Context, channelId: string, id: string): StoredMessage {
  const messages = context.data.messages.get(getMyChannel(context, channelId).id)
  const message = messages.findLast(({ messageId }) => messageId === id)
  if (!message) throw new Refusal('There is no such message')
  return message
}
