import type { SharingSession } from './sharing'

const HOUR_MS = 3_600_000

/** They last a day, so that a backend which has run for a while still has some. */
const createShare = (
  id: string,
  userId: string,
  sharedWith: SharingSession['sharedWith'],
  changes: Partial<SharingSession> = {},
): SharingSession => ({
  id,
  userId,
  sharedWith,
  expiresAt: Date.now() + 24 * HOUR_MS,
  isStopped: false,
  ...changes,
})

const ODDS_AND_ENDS = { channelId: 'odds-and-ends' }

/** Those of which made-up messages tell. */
export const createShares = (): SharingSession[] => [
  createShare('on-the-way', 'greta', ODDS_AND_ENDS),
  createShare('at-the-lake', 'yara', ODDS_AND_ENDS),
  createShare('with-the-umbrellas', 'ada', ODDS_AND_ENDS, { expiresAt: Date.now() + HOUR_MS }),
  createShare('at-home-again', 'bruno', ODDS_AND_ENDS, { isStopped: true }),
  createShare('at-the-mill', 'bruno', { clubId: 'harbour-hunters' }),
]
