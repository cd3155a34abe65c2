import { createPlaceChat } from '../../../chat/places/PlaceChat'
import { noise } from '../../town/noise'
import { pick } from '../../town/random'
import { type Point, toPlace } from '../../town/units'
import { getNextTimes } from '../cycles'
import { s2CellToken } from '../s2CellToken'
import type { Seed } from './Seed'
import { creature, photo, toLocation } from './values'
import { BOSSES } from './words'

/** What grows there in Grimhollow. It stays the same for a few streets. */
function findHabitat([x, y]: Point): string {
  const height = noise(x, y, 2, 90)
  if (height > 0.2) return 'DESERT'
  return height < -0.2 ? 'SWAMP' : 'FOREST'
}

const createMonster = (next: () => number) => {
  const name = pick(BOSSES, next())
  return { name, iconUrl: creature(name), rating: 1 + Math.floor(next() * 10) }
}

/** Some never have monsters. The others have them for one hour in every two. */
export function createGatheringPoint({ id, name, at, next }: Seed) {
  const share = next()
  const getTimes = () => getNextTimes(120, 60, share)
  return {
    id: `${id}-point`,
    name,
    imageUrl: photo(name, id),
    areaType: findHabitat(at),
    location: toLocation(at),
    bellmoot:
      next() < 0.5
        ? {
            startTime: () => getTimes().start,
            endTime: () => getTimes().end,
            monsters: [createMonster(next), createMonster(next)],
          }
        : null,
    chat: createPlaceChat('GRIMH', id, next() < 0.2 ? 2 : 0),
  }
}

/** The level of the cells that the game paints: in London they are half a kilometre wide. */
const CELL_LEVEL = 14

export function createHabitat({ id, at }: Seed) {
  const { lat, lng } = toPlace(at)
  return { id: `${id}-area`, s2CellId: s2CellToken(lat, lng, CELL_LEVEL), areaType: findHabitat(at) }
}
