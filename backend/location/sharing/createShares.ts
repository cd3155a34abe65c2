import { ODD_PEOPLE } from '../../chat/past/createConversations'
import type { SharingSession } from './sharing'

const HOUR_MS = 3_600_000

/** Creates a share that lasts a day, so that a backend that has been running for a while still has some. */
const createShare = (
  id: string,
  userId: string,
  sharedWith: SharingSession['sharedWith'],
  meantFor: readonly string[],
  changes: Partial<SharingSession> = {},
): SharingSession => ({
  id,
  userId,
  sharedWith,
  meantFor,
  expiresAt: Date.now() + 24 * HOUR_MS,
  isStopped: false,
  ...changes,
})

const ODDS_AND_ENDS = { channelId: 'odds-and-ends' }

const HUNTERS = ['bruno', 'ada', 'nils-berg', 'ines-costa']

/** The shares that made-up messages mention. */
export const createShares = (): SharingSession[] => [
  createShare('on-the-way', 'greta', ODDS_AND_ENDS, ODD_PEOPLE),
  createShare('at-the-lake', 'yara', ODDS_AND_ENDS, ODD_PEOPLE),
  createShare('with-the-umbrellas', 'ada', ODDS_AND_ENDS, ODD_PEOPLE, { expiresAt: Date.now() + HOUR_MS }),
  createShare('at-home-again', 'bruno', ODDS_AND_ENDS, ODD_PEOPLE, { isStopped: true }),
  createShare('at-the-mill', 'bruno', { clubId: 'harbour-hunters' }, HUNTERS),
]
