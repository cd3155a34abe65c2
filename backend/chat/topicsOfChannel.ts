import { createHash } from 'node:crypto'
import { memoize } from 'es-toolkit'

/** Creates a topic that nobody can guess. */
export const createTopic = (kind: string, id: string) =>
  createHash('sha256').update(`${kind} ${id}`).digest('hex').slice(0, 24)

const channelIds = new Map<string, string>()

/** Only people in the conversation are told these. */
export const topicsOfChannel = memoize((id: string) => {
  const topics = {
    /** For changes to messages. */
    topicId: createTopic('channel', id),
    /** For the messages themselves. */
    chatV2TopicId: createTopic('messages', id),
  }
  for (const topic of Object.values(topics)) channelIds.set(topic, id)
  return topics
})

/** The id of the channel that a topic belongs to. Undefined for all other topics. */
export const findChannelId = (topicId: string): string | undefined => channelIds.get(topicId)
