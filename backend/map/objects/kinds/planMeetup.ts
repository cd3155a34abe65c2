import { pick } from '../../town/random'
import { toPlace } from '../../town/units'
import { getNextTimes } from '../cycles'
import type { Seed } from './Seed'
import { MEETUPS } from './words'

/** The part of a meetup that the map needs. The rest is created when somebody opens it. */
export interface PlannedMeetup {
  id: string
  name: string
  details: string
  /** The game's code. */
  game: string
  place: { lat: number; lng: number }
  /** What the place is called. */
  address: string
  badgeGrants: string[]
  /** The map object at which it is held. */
  dropId: string | null
  liveEventId: string | null
  /** How many people are coming. */
  guests: number
  /** A random number from 0 to 1, from which the host and the guests are chosen. */
  share: number
  /** The times of the present meetup, or of the next one. */
  getTimes(): { start: string; end: string }
}

const GRIMHOLLOW_MARK = 'MARKED_GRIMH_CA_EVENT'

/** Meetups at a power spot, and those of Morletta's own communities, belong to Morletta. */
function isPossible(game: string, { hostId }: Seed, badgeGrants: string[]): boolean {
  if (badgeGrants.includes(GRIMHOLLOW_MARK)) return game === 'GRIMH'
  return game === 'MRL' || !(hostId || badgeGrants.length)
}

export function planMeetup(seed: Seed, badgeGrants: string[]): PlannedMeetup {
  const { id, name, at, hostId, next } = seed
  const share = next()
  const possible = MEETUPS.filter(([game]) => isPossible(game, seed, badgeGrants))
  const [game, title, details] = pick(possible, next())
  return {
    id: `${id}-meetup`,
    name: title,
    details,
    game,
    place: toPlace(at),
    address: name,
    badgeGrants,
    dropId: hostId,
    liveEventId: null,
    guests: 2 + Math.floor(next() * 30),
    share,
    // Every six hours, for an hour and a half: some are on now, others later. They begin on the quarter hour.
    getTimes: () => getNextTimes(6 * 60, 90, Math.floor(share * 24) / 24),
  }
}

const MARKS = [['MARKED_CA_EVENT'], ['MARKED_CL_EVENT'], ['MARKED_CA_EVENT', GRIMHOLLOW_MARK]]

/** A meetup of a community programme. Some belong to a live event. */
export function planCommunityMeetup(seed: Seed): PlannedMeetup {
  const meetup = planMeetup(seed, pick(MARKS, seed.next()))
  return { ...meetup, liveEventId: meetup.game === 'MRL' && seed.next() < 0.3 ? 'super-megas' : null }
}
