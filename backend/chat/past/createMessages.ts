import type { ChatAttachment } from '../../../src/chat/core/message/ChatMessage'
import { messageIdFromTime } from '../../../src/chat/core/message/messageId'
import { photoOf } from '../../images/images'
import { createStoredMessage, type StoredMessage, writeMessage } from '../messages/StoredMessage'

/** A message in a made-up conversation, with everything that distinguishes it from an ordinary text. */
export interface Line extends Partial<Omit<StoredMessage, 'reactions'>> {
  senderId: string
  /** Milliseconds since 1970. Each line is later than the one before. */
  time: number
  markdown?: string
  /** The ids of the people, for each emoji's short code. */
  reactions?: Record<string, string[]>
}

/** A picture of what the name mentions. */
export const createPhoto = (name: string, id: string): ChatAttachment => ({
  type: 'image/png',
  url: `/images/${photoOf(name, id)}`,
  metadata: { width: 600, height: 600 },
})

/** A text may begin with what its photo shows, in brackets. */
export function readText(text: string, photoId: string) {
  const [, photo, markdown] = /^(?:\[(.+)\] )?(.+)$/.exec(text)!
  return { markdown: markdown!, attachments: photo ? [createPhoto(photo, photoId)] : [] }
}

const withoutFormatting = (markdown: string) => markdown.replaceAll(/\*\*|~~|`/g, '')

/** Copies spread what they copy last. Otherwise, ten thousand messages would take a second. */
export const createMessages = (channelId: string, lines: readonly Line[]): StoredMessage[] =>
  lines.map(({ senderId, time, markdown = '', reactions = {}, ...changes }, index) => {
    const id = `quillmar-chat-message:${channelId}-${index + 1}`
    const written = { id, sentAt: time, metadata: { markdown }, ...changes }
    const message = createStoredMessage(
      messageIdFromTime(time),
      senderId,
      writeMessage(withoutFormatting(markdown), written),
    )
    for (const [emoji, people] of Object.entries(reactions)) message.reactions.set(emoji, people)
    return message
  })
