import { createHash } from 'node:crypto'
import { memoize } from 'es-toolkit'

/** Nobody can guess it. */
export const createTopic = (kind: string, id: string) =>
  createHash('sha256').update(`${kind} ${id}`).digest('hex').slice(0, 24)

/** Only who is in the conversation is told them. */
export const topicsOfChannel = memoize((id: string) => ({
  /** For what is done to messages. */
  topicId: createTopic('channel', id),
  /** For the messages themselves. */
  chatV2TopicId: createTopic('messages', id),
}))
