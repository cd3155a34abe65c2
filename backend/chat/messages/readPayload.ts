import { isPlainObject } from 'es-toolkit'
import { Refusal } from '../../graphql/Refusal'
import { type WrittenMessage, writeMessage } from './StoredMessage'

const MAX_LENGTH = 2000

export function refuseLongText(content: string): void {
  if (content.trim().length > MAX_LENGTH) throw new Refusal('The message is too long')
}

/** Takes of a message that somebody's client has made what the client may decide. */
export function readPayload(payload: unknown): WrittenMessage {
  const { id, version, messageType, content, metadata, sentAt } = Object(payload)
  const isText = [id, version, messageType, content].every((part) => typeof part === 'string')
  if (!isText || !id || !isPlainObject(metadata)) throw new Refusal('This is no message')
  if (messageType !== 'markdown' && messageType !== 'canned') throw new Refusal('Nobody can write this')
  refuseLongText(content)
  return writeMessage(content, { id, version, messageType, metadata, sentAt: Number(sentAt) || Date.now() })
}
