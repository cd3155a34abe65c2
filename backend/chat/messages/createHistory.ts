import { messageIdFromTime } from '../../../src/chat/core/message/messageId'
import { createStoredMessage, type StoredMessage } from './StoredMessage'

const MINUTE_MS = 60_000

const WORDS = 'we meet at the old mill when the rain is over and bring something warm to drink'.split(' ')

/** Two messages in three are plain. */
const ENDINGS = [' **at six**', ' ~~five~~ _six_', ' `code`', ' https://example.org/a_b', '\n\nSee you']

/** Numbered messages of all lengths, by turns from each of the people. The last one is an hour old. */
function createTalk(channelId: string, people: readonly string[], count: number): StoredMessage[] {
  const end = Date.now() - 60 * MINUTE_MS
  return Array.from({ length: count }, (_, index) => {
    const number = index + 1
    const length = (number * 7919) % 97 < 80 ? 3 + (number % 12) : 60
    const words = Array.from({ length }, (_, word) => WORDS[(number * 13 + word * 5) % WORDS.length])
    const markdown = `${number}: ${words.join(' ')}${ENDINGS[number % 15] ?? ''}`
    const sentAt = end - (count - number) * 7 * MINUTE_MS
    return createStoredMessage(messageIdFromTime(sentAt), people[Math.floor(number / 3) % people.length]!, {
      id: `quillmar-chat-message:${channelId}-${number}`,
      version: '1.2',
      category: 'chat-message',
      messageType: 'markdown',
      sentAt,
      content: markdown,
      metadata: { markdown },
      attachments: [],
    })
  })
}

const TALKS: Record<string, () => StoredMessage[]> = {
  'ada-bruno': () => createTalk('ada-bruno', ['ada', 'bruno'], 12),
  'long-march': () => createTalk('long-march', ['ada', 'bruno', 'greta'], 10_000),
}

/** What was said in a conversation before the backend started. */
export const createHistory = (channelId: string): StoredMessage[] => TALKS[channelId]?.() ?? []
