import { pick } from '../../town/random'
import { getNextTimes } from '../cycles'
import type { Seed } from './Seed'
import { photo, toLocation, toLocationText } from './values'
import { MEETUPS } from './words'

/** Every six hours, for an hour and a half: some are on now, others later. */
const getMeetupTimes = (share: number) => getNextTimes(6 * 60, 90, share)

export function createMeetup({ id, name, at, hostId, next }: Seed, badgeGrants: string[]) {
  const share = next()
  return {
    id: `${id}-meetup`,
    name: `${pick(MEETUPS, next())} at ${name}`,
    imageUrl: photo(id),
    location: toLocationText(at),
    mapObjectLocation: toLocation(at),
    eventTime: () => getMeetupTimes(share).start,
    eventEndTime: () => getMeetupTimes(share).end,
    badgeGrants,
    /** The map object at which it is held. */
    dropId: hostId,
    members: { totalCount: 2 + Math.floor(next() * 30) },
  }
}

const MARKS = [['MARKED_CA_EVENT'], ['MARKED_CL_EVENT'], ['MARKED_CA_EVENT', 'MARKED_GRIMH_CA_EVENT']]

/** A meetup of a community programme. Some belong to what a game holds everywhere. */
export function createCommunityMeetup(seed: Seed) {
  const meetup = createMeetup(seed, pick(MARKS, seed.next()))
  const liveEvent = {
    id: 'super-megas',
    game: 'MRL',
    modalTitle: 'Super Megas',
    modalSubtitle: 'They are as big as they sound.',
    hasPicture: true,
    eventType: 'SUPERMEGAS',
  }
  return { ...meetup, quillmarLiveEvent: seed.next() < 0.3 ? liveEvent : null }
}
