import type { StoredMessage } from '../messages/StoredMessage'
import { readPlaceChannelId } from '../places/placeChannelId'
import { createAdaAndBruno } from './createAdaAndBruno'
import { createGroupTalk } from './createGroupTalk'
import { createHarbourRaids } from './createHarbourRaids'
import { createOddsAndEnds } from './createOddsAndEnds'
import { createQuietCorners } from './createQuietCorners'
import { createSmallTalk } from './createSmallTalk'
import { createPastOfMany } from './manyConversations'

const PASTS: Record<string, (channelId: string, now: number) => StoredMessage[]> = {
  'ada-bruno': createAdaAndBruno,
  'odds-and-ends': createOddsAndEnds,
  // A conversation opens with its newest 99 messages, so the first of these fits exactly, and the second has one more.
  'lunch-break': (id, now) => createSmallTalk(id, ['ada', 'cleo', 'farid'], 99, now),
  'after-work': (id, now) => createSmallTalk(id, ['ada', 'bruno', 'farid'], 100, now),
  'harbour-hunters-raids': createHarbourRaids,
  'quiet-corners-general': createQuietCorners,
  'long-march': (id, now) => createSmallTalk(id, ['ada', 'bruno', 'greta'], 10_000, now, true),
}

/** What was said in a conversation before the backend started, the oldest message first. */
export const createPast = (channelId: string, now: number): StoredMessage[] =>
  PASTS[channelId]?.(channelId, now) ??
  createGroupTalk(channelId, now) ??
  createPastOfMany(channelId, now) ??
  // A raid's chat begins with the raid.
  (readPlaceChannelId(channelId)?.entityType === 'poi'
    ? createSmallTalk(channelId, ['bruno', 'cleo', 'dilan'], 12, now)
    : [])
