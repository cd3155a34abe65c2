import { pick } from '../../town/random'
import { toPlace } from '../../town/units'
import { getNextTimes } from '../cycles'
import type { Seed } from './Seed'
import { MEETUPS } from './words'

/** The part of a meetup that the map needs. The rest is created when somebody opens it. */
export interface PlannedMeetup {
  id: string
  name: string
  place: { lat: number; lng: number }
  /** What the place is called. */
  address: string
  badgeGrants: string[]
  /** The map object at which it is held. */
  dropId: string | null
  liveEventId: string | null
  /** How many people come. */
  guests: number
  /** A random number from 0 to 1, from which the host and the guests are chosen. */
  share: number
  /** The next one, or the one that is on. */
  getTimes(): { start: string; end: string }
}

export function planMeetup({ id, name, at, hostId, next }: Seed, badgeGrants: string[]): PlannedMeetup {
  const share = next()
  return {
    id: `${id}-meetup`,
    name: `${pick(MEETUPS, next())} at ${name}`,
    place: toPlace(at),
    address: name,
    badgeGrants,
    dropId: hostId,
    liveEventId: null,
    guests: 2 + Math.floor(next() * 30),
    share,
    // Every six hours, for an hour and a half: some are on now, others later.
    getTimes: () => getNextTimes(6 * 60, 90, share),
  }
}

const MARKS = [['MARKED_CA_EVENT'], ['MARKED_CL_EVENT'], ['MARKED_CA_EVENT', 'MARKED_GRIMH_CA_EVENT']]

/** A meetup of a community programme. Some belong to what a game holds everywhere. */
export function planCommunityMeetup(seed: Seed): PlannedMeetup {
  const meetup = planMeetup(seed, pick(MARKS, seed.next()))
  return { ...meetup, liveEventId: seed.next() < 0.3 ? 'super-megas' : null }
}
