import { isPlainObject } from 'es-toolkit'
import { MAX_CHAT_MESSAGE_LENGTH } from '../../../src/chat/core/composer/MAX_CHAT_MESSAGE_LENGTH'
import { requireUser } from '../../accounts/requireUser'
import { Refusal } from '../../graphql/Refusal'
import type { Context } from '../../subject'
import { describeMentions } from './describeMentions'
import { type WrittenMessage, writeMessage } from './StoredMessage'

/** Formatting makes a text longer: a mention, for example, contains an id instead of a name. */
const MAX_MARKDOWN_LENGTH = 4 * MAX_CHAT_MESSAGE_LENGTH

/** Checks both texts, since people read the formatted one. */
export function refuseLongText(content: string, markdown: string): void {
  if (content.length > MAX_CHAT_MESSAGE_LENGTH || markdown.length > MAX_MARKDOWN_LENGTH)
    throw new Refusal('The message is too long')
}

const listIds = (entries: unknown): string[] =>
  (Array.isArray(entries) ? entries : []).map((entry) => String(Object(entry).id))

/** Takes only those parts of a message that its author's client may decide. */
export function readPayload(context: Context, payload: unknown): WrittenMessage {
  const { id, version, messageType, content, metadata, sentAt } = Object(payload)
  const isText = [id, version, messageType, content].every((part) => typeof part === 'string')
  if (!isText || !id || !version || !isPlainObject(metadata)) throw new Refusal('This is no message')
  if (messageType !== 'markdown' && messageType !== 'canned') throw new Refusal('Nobody can write this')
  const { markdown = content, mentions, hashtags } = metadata
  if (typeof markdown !== 'string') throw new Refusal('This is no message')
  refuseLongText(content, markdown)
  const named = describeMentions(context.data, requireUser(context).id, {
    mentionedUserIds: listIds(mentions),
    hashtagChannelIds: listIds(hashtags),
  })
  return writeMessage(content, {
    id,
    version,
    messageType,
    metadata: { ...metadata, ...named },
    // No app can read a message without a time.
    sentAt: (Number.isFinite(sentAt) && sentAt) || Date.now(),
  })
}
