import type { StoredMessage } from '../messages/StoredMessage'
import { createMessages, readText } from './createMessages'
import { GROUP_TALK } from './GROUP_TALK'

const MINUTE_MS = 60_000

const TALKS = new Map(
  GROUP_TALK.split('\n# ')
    .slice(1)
    .map((group) => {
      const [id, ...lines] = group.trim().split('\n')
      return [`${id}-general`, lines.join('\n').split('\n\n')]
    }),
)

/**
 * The messages in a group's first channel, where people talk every day at noon, most recently yesterday. Undefined for
 * all other channels.
 */
export function createGroupTalk(channelId: string, now: number): StoredMessage[] | undefined {
  const talks = TALKS.get(channelId)
  const lines = talks?.flatMap((talk, number) => {
    const start = new Date(now).setHours(12 - 24 * (talks.length - number), (7 * channelId.length) % 40)
    return talk.split('\n').map((line, index) => {
      const [, senderId, text] = /^([a-z-]+): (.+)$/.exec(line)!
      return { senderId: senderId!, time: start + 2 * index * MINUTE_MS, ...readText(text!, channelId) }
    })
  })
  return lines && createMessages(channelId, lines)
}
