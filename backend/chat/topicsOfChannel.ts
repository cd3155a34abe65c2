import { createHash } from 'node:crypto'
import { memoize } from 'es-toolkit'

/** Nobody can guess it. */
export const createTopic = (kind: string, id: string) =>
  createHash('sha256').update(`${kind} ${id}`).digest('hex').slice(0, 24)

const channelIds = new Map<string, string>()

/** Only those in the conversation are told them. */
export const topicsOfChannel = memoize((id: string) => {
  const topics = {
    /** For what is done to messages. */
    topicId: createTopic('channel', id),
    /** For the messages themselves. */
    chatV2TopicId: createTopic('messages', id),
  }
  for (const topic of Object.values(topics)) channelIds.set(topic, id)
  return topics
})

/** The channel whose topic it is. Undefined for all other topics. */
export const findChannelId = (topicId: string): string | undefined => channelIds.get(topicId)
