import type { StoredMessage } from '../messages/StoredMessage'
import { createMessages } from './createMessages'

const MINUTE_MS = 60_000

/** Bruno waits for the other hunters, and shares where he is. */
export const createHarbourRaids = (channelId: string, now: number): StoredMessage[] =>
  createMessages(channelId, [
    { senderId: 'bruno', time: now - 9 * MINUTE_MS, markdown: 'I am at the mill already. Who comes along?' },
    {
      senderId: 'bruno',
      time: now - 8 * MINUTE_MS,
      messageType: 'location-share',
      metadata: { locationShareSessionId: 'at-the-mill' },
    },
  ])
