import { createPlaceChat } from '../../../chat/places/PlaceChat'
import type { Context } from '../../../subject'
import { pick } from '../../town/random'
import { getNextTimes, getRaid } from '../cycles'
import type { Seed } from './Seed'
import { creature, egg, photo, toLocation } from './values'
import { BOSSES } from './words'

/** A flare lasts until the next one is lit, so that there is always one. */
const FLARE_MINUTES = 25

const createFlare = (dropId: string, index: number) => {
  const getTimes = () => getNextTimes(FLARE_MINUTES, FLARE_MINUTES, index / 7)
  return {
    id: `${dropId}-flare-${index}`,
    dropId,
    createdAt: () => getTimes().start,
    expiresAt: () => getTimes().end,
    user: (_args: object, { data }: Context) => data.accounts.people[1 + index],
  }
}

/** How many flares burn at a gym, and how many people chat there. Mostly it is quiet. */
const chooseCrowd = (share: number) => {
  if (share < 0.04) return { flares: 2, chatters: 0 }
  if (share < 0.07) return { flares: 6, chatters: 0 }
  if (share < 0.12) return { flares: 0, chatters: 2 }
  return { flares: 0, chatters: share < 0.15 ? 7 : 0 }
}

const RAID_LEVELS = [1, 1, 3, 3, 3, 5, 5, 6, 7, 9, 13, 15]
const MEGA_ENHANCED_LEVEL = 16

export function createGym({ id, name, at, column, row, index, next }: Omit<Seed, 'district' | 'hostId'>) {
  const isMegaEnhancedEligible = next() < 0.1
  const level = isMegaEnhancedEligible ? MEGA_ENHANCED_LEVEL : pick(RAID_LEVELS, next())
  const boss = pick(BOSSES, next())
  const { flares, chatters } = chooseCrowd(next())
  const people = flares + chatters
  // With these factors, no two neighbours have the same share, so gyms show every phase of a raid at any time.
  const share = (column * 0.7549 + row * 0.5698 + index * 0.3247) % 1
  return {
    name,
    location: { ...toLocation(at), nearbyUsers: people ? { hint: `${people} players nearby` } : null },
    imageUrl: photo(name, id),
    deepLinkUrl: `https://morletta.example/gyms/${id}`,
    isEventGym: next() < 0.05,
    isMegaEnhancedEligible,
    chat: createPlaceChat('MRL', id, chatters),
    beacons: Array.from({ length: flares }, (_, index) => createFlare(id, index)),
    raid() {
      const raid = getRaid(share)
      return (
        raid && {
          ...raid,
          rating: level,
          bossName: raid.hasHatched ? boss : '',
          bossImageUrl: raid.hasHatched ? creature(boss) : null,
          eggImageUrl: egg(level),
        }
      )
    },
  }
}
