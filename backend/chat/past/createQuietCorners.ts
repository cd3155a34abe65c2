import type { StoredMessage } from '../messages/StoredMessage'
import { createMessages } from './createMessages'

const HOUR_MS = 3_600_000

const MILA = { id: 'mila', username: 'mila', displayName: 'Mila Sorensen' }
const ADA = { id: 'ada', username: 'ada', displayName: 'Ada Fernsby' }

/** A few people look for places to sit, and ask those who know one. */
export const createQuietCorners = (channelId: string, now: number): StoredMessage[] =>
  createMessages(
    channelId,
    [
      { senderId: 'maya-berg', called: MILA, text: 'is the reading room still open on Sundays?' },
      { senderId: 'anders-berg', called: MILA, text: 'which bench did you mean, the one by the pond?' },
      { senderId: 'anders-berg', called: ADA, text: 'is there room for six under the bandstand?' },
      { senderId: 'maya-berg', called: MILA, text: 'I have kept you a seat.' },
    ].map(({ senderId, called, text }, index) => ({
      senderId,
      time: now - (9 - 2 * index) * HOUR_MS,
      content: `@${called.username} ${text}`,
      metadata: { markdown: `<@!${called.id}> ${text}`, mentions: [called] },
    })),
  )
