import type { ChatMessage } from './ChatMessage'

/** The beginning of 2010, from which the server counts. */
export const MESSAGE_ID_EPOCH_MS = 1_262_304_000_000

/** The lower bits of an id count the messages of one millisecond. */
const SEQUENCE_BITS = 21n

/** The smallest id that the server could give in this millisecond, as text: it is too large for a number. */
export const messageIdFromTime = (ms: number = Date.now()): string =>
  String(BigInt(ms - MESSAGE_ID_EPOCH_MS) << SEQUENCE_BITS)

export const isMessageId = (id: unknown): id is string => typeof id === 'string' && /^\d+$/.test(id)

/** When the server received the message with this id, in milliseconds since 1970. */
export function messageIdToTime(id: string): number {
  if (!isMessageId(id)) throw new TypeError(`"${id}" is no id of a message`)
  return Number(BigInt(id) >> SEQUENCE_BITS) + MESSAGE_ID_EPOCH_MS
}

/** For sorting: ids grow with time. */
export const compareMessageIds = (a: string, b: string): number =>
  a.length - b.length || (a < b ? -1 : Number(a > b))

/** When a message reached the server. Until it has, the clock of this device counts. */
export const getMessageTime = ({ chatv2MessageId, sentAt }: ChatMessage): number =>
  chatv2MessageId ? messageIdToTime(chatv2MessageId) : sentAt
