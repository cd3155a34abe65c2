import { expect, it } from 'vitest'
import { createOverlayIcons } from './createOverlayIcons'
import { findNextChange } from './findNextChange'
import type { OverlayMapObject } from './getMapObjectPosition'
import { selectRoute } from './routes/selectRoute'

const NOW = Date.parse('2030-01-01T12:00:00Z')
const at = (minutes: number) => new Date(NOW + minutes * 60_000).toISOString()
const location = { latitude: 52, longitude: 4 }

const object = (mapObjectType: string, kind: object, id = 'it') =>
  ({ id, mapObjectType, ...kind }) as unknown as OverlayMapObject
const draw = (mapObjects: OverlayMapObject[], look = {}) =>
  createOverlayIcons(mapObjects, { clustersVisible: false, hasIcons: true, now: NOW, ...look })

const gym = (state: object) => object('MRL_GYM', { mrlGym: { location, beacons: [], raid: null, ...state } })
const raid = (start: number, hatch: number, end: number) => ({
  raid: {
    startTime: at(start),
    hatchTime: at(hatch),
    endTime: at(end),
    eggImageUrl: '/egg',
    bossImageUrl: '/boss',
  },
})

it.each([
  ['a quiet gym', gym({}), { icon: 'gym', picture: null, isFlaring: false }],
  ['a gym with a flare', gym({ beacons: [{ id: 'flare' }] }), { icon: 'gym', isFlaring: true }],
  ['a raid to come', gym(raid(5, 10, 20)), { icon: 'gymRaid', picture: null }],
  ['an egg', gym(raid(-5, 10, 20)), { icon: 'gymRaid', picture: { url: '/egg', size: 17 } }],
  ['a boss', gym(raid(-5, -1, 20)), { icon: 'gymRaid', picture: { url: '/boss', size: 23 } }],
  ['a raid that is over', gym(raid(-5, -3, -1)), { icon: 'gymRaid', picture: null }],
])('%s has its own icon', (_, mapObject, icon) => {
  expect(draw([mapObject]).gyms).toEqual([expect.objectContaining(icon)])
})

it('knows when the next icon changes', () => {
  const changes = [gym(raid(-5, 10, 20)), gym(raid(-5, -3, 4)), gym({})]
  expect(findNextChange(changes, NOW)).toBe(Date.parse(at(4)) + 1)
  expect(findNextChange(changes, Date.parse(at(30)))).toBeUndefined()
  const meetup = object('EVENT', { event: { eventTime: at(1), eventEndTime: at(2) } })
  expect(findNextChange([...changes, meetup], NOW)).toBe(Date.parse(at(1)) + 1)
})

const point = (areaType: string, event?: [start: number, end: number, ...ratings: number[]]) => {
  const [start = 0, end = 0, ...ratings] = event ?? []
  const monsters = ratings.map((rating) => ({ iconUrl: `/${rating}`, rating }))
  const bellmoot = event && { startTime: at(start), endTime: at(end), monsters }
  return object('GRH_GATHERING_POINT', { grhGatheringPoint: { location, areaType, bellmoot } })
}

it.each([
  ['in the desert', point('DESERT'), 'BoneFar', []],
  ['in a place unknown to the app', point('MOON'), undefined, []],
  ['before its event', point('MOON', [1, 9, 3]), 'HatFarShadow', []],
  ['with a monster', point('SWAMP', [0, 9, 1, 4]), 'HatFarEmptyShadow', [-4.5, -1.5, 1.5, 4.5]],
  ['with a strong monster', point('SWAMP', [0, 9, 7]), 'HatFarEmptyShadow', [-1.5, 1.5]],
  ['whose monsters are gone', point('SWAMP', [-9, 9]), 'HatFarEmptyShadow', []],
  ['after its event', point('SWAMP', [-9, 0, 3]), 'HatFarShadow', []],
])('a gathering point %s has its own icon and its stars', (_, mapObject, icon, stars) => {
  const drawn = draw([mapObject], { hasIcons: false })
  expect(drawn.gatheringPoints[0]?.icon).toBe(icon && `grhGatheringPoint${icon}`)
  expect(drawn.stars.map(({ offset }) => offset[0])).toEqual(stars)
})

const stop = (fortId: string | null, place: object | null = location) => ({
  fortId,
  imageUrl: null,
  location: place,
})
const route = (id: string, start: object, end: object) =>
  object('MRL_ROUTE', { mrlRoute: { startPoi: start, endPoi: end } }, id)

it('routes from the same stop share a badge, and the selected one also shows its end and its flags', () => {
  const nowhere = { latitude: null, longitude: 4 }
  const mapObjects = [
    route('loop', stop('a'), stop('a')),
    route('alone', stop('b'), stop('c')),
    route('way', stop('a'), stop('d')),
    route('lost', stop('e', nowhere), stop('f')),
    route('endless', stop('g'), stop('h', nowhere)),
    route('unknown', stop(null), stop('i')),
  ]
  const { routes } = draw(mapObjects)
  expect(routes.map(({ mapObjectId, groupedIds }) => groupedIds ?? mapObjectId)).toEqual([
    'alone',
    'endless',
    ['loop', 'way'],
  ])
  const select = (id: string) => {
    const selected = selectRoute(routes, mapObjects, id)
    return [selected.routes.length - routes.length, ...selected.flags.map(({ offset }) => offset[0])]
  }
  expect(select('way')).toEqual([1, 10, 10])
  expect(select('loop')).toEqual([0, -10, 10])
  // A stop without a place is left out.
  expect(select('endless')).toEqual([0, 10])
  expect(select('gone')).toEqual([0])
})

it('a post is drawn as its first photo', () => {
  const post = (...photoUrls: string[]) => object('POST', { post: { location, photoUrls } })
  expect(draw([post('/first', '/second'), post('', '/second'), post()]).posts).toEqual([
    expect.objectContaining({ imageUrl: '/first' }),
  ])
})

it('each object is drawn as a dot or an icon, or needs a marker', () => {
  const mapObjects = [gym({}), point('DESERT')]
  const count = (look: object) => {
    const { dots, gyms, gatheringPoints } = draw(mapObjects, look)
    return [dots, gyms, gatheringPoints].map(({ length }) => length)
  }
  expect(count({})).toEqual([0, 1, 1])
  expect(count({ hasIcons: false })).toEqual([0, 0, 1])
  expect(count({ clustersVisible: true })).toEqual([1, 0, 1])
})

it('a popular area reaches a little beyond its corners, which are rounded', () => {
  const corners = [
    [0, 0],
    [0, 1],
    [1, 1],
    [1, 0],
    [1, 0],
    [0, 0],
  ].map(([latitude, longitude]) => ({ latitude, longitude }))
  const area = (polygon: object[]) => object('POPULAR_PLAY_AREA', { popularPlayArea: { polygon } })
  const unknown = { latitude: null, longitude: 2 }
  const { popularAreas } = draw([area([...corners, unknown]), area([unknown]), area(corners.slice(0, 2))])
  expect(popularAreas).toHaveLength(1)
  const { outline } = popularAreas[0]!
  expect(outline).toHaveLength(28)
  expect(Math.min(...outline.map(({ lat }) => lat))).toBeCloseTo(-0.0005, 6)
  // The rounding of the corner starts a tenth of the edge before it.
  expect(outline[0]!.lng).toBeCloseTo(0.9004, 4)
})
