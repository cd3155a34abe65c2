import { sumBy } from 'es-toolkit'
import { getDistanceMeters } from '../../../../src/core/geo/distance'
import { bendShape } from '../../town/bend'
import type { District } from '../../town/districts'
import { pick } from '../../town/random'
import type { Point } from '../../town/units'
import type { Place, Seed } from './Seed'
import { photo, toLocation } from './values'
import { ROUTE_STORIES, ROUTE_TAGS } from './words'

const SECONDS_PER_METER = 0.8

/** Up to three routes share their first stop. */
export const ROUTES_PER_STOP = 3
const stopOf = (index: number) => Math.floor(index / ROUTES_PER_STOP)

/** The streets around a district, from the stop where a route begins and back to it. */
function walkAround({ shape }: District, index: number): Point[] {
  const corner = stopOf(index) % shape.length
  const way = bendShape([...shape.slice(corner), ...shape.slice(0, corner)])
  return [...way, way[0]!]
}

export const findRouteStart = (district: District, index: number): Place => ({
  at: walkAround(district, index)[0]!,
})

/** The first route from a stop is a loop. The others lead somewhere else, one to each side. */
export function createRoute({ id, name, district, column, row, index, next }: Seed) {
  const loop = walkAround(district, index)
  const branch = index % ROUTES_PER_STOP
  const part = Math.ceil(loop.length * (0.3 + 0.4 * next()))
  const way = [loop, loop.slice(0, part), loop.slice(-part).reverse()][branch]!
  const stopId = `stop-${column}-${row}-${stopOf(index)}`
  const endId = branch ? `${stopId}-${branch}` : stopId
  const createStop = (fortId: string, at: Point) => ({
    fortId,
    imageUrl: photo(name, fortId),
    location: toLocation(at),
  })
  const places = way.map(toLocation)
  const meters = Math.round(
    sumBy(places.slice(1), (place, index) => getDistanceMeters(places[index]!, place)),
  )
  return {
    id: `${id}-way`,
    name: `${name} ${branch ? 'Trail' : 'Loop'}`,
    description: pick(ROUTE_STORIES, next()),
    distanceMeters: meters,
    durationSeconds: Math.round(meters * SECONDS_PER_METER),
    reversible: next() < 0.5,
    tagList: ROUTE_TAGS.filter(() => next() < 0.3),
    startPoi: createStop(stopId, way[0]!),
    endPoi: createStop(endId, way.at(-1)!),
    locationList: places.slice(1, -1),
  }
}
