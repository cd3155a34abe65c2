import type { ChatAttachment } from '../../../src/chat/core/message/ChatMessage'
import { messageIdFromTime } from '../../../src/chat/core/message/messageId'
import { photoOf } from '../../images/images'
import { createStoredMessage, type StoredMessage, writeMessage } from '../messages/StoredMessage'

/** A message of a made-up conversation. Whatever differs from an ordinary text is given beside it. */
export interface Line extends Partial<Omit<StoredMessage, 'reactions'>> {
  senderId: string
  /** Milliseconds since 1970. Each line is later than the one before. */
  time: number
  markdown?: string
  /** The ids of the people, for each emoji. */
  reactions?: Record<string, string[]>
}

/** Shows what the name speaks of. */
export const createPhoto = (name: string, id: string): ChatAttachment => ({
  type: 'image/png',
  url: `/images/${photoOf(name, id)}`,
  metadata: { width: 600, height: 600 },
})

const withoutFormatting = (markdown: string) => markdown.replaceAll(/\*\*|~~|`/g, '')

export const createMessages = (channelId: string, lines: readonly Line[]): StoredMessage[] =>
  lines.map(({ senderId, time, markdown = '', reactions = {}, ...changes }, index) =>
    createStoredMessage(messageIdFromTime(time), senderId, {
      ...writeMessage(withoutFormatting(markdown), {
        id: `quillmar-chat-message:${channelId}-${index + 1}`,
        sentAt: time,
        metadata: { markdown },
      }),
      reactions: new Map(Object.entries(reactions)),
      ...changes,
    }),
  )
