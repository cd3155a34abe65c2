// @vitest-environment node
import { groupBy } from 'es-toolkit'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { getGymRaidPhase } from '../../../src/raids/rules/getGymRaidPhase'
import { createBackend } from '../../createBackend'
import { sendOperation } from '../../graphql/sendOperation'
import { KINDS } from './kinds/KINDS'

const OBJECT = `
  id mapObjectType
  mrlGym { location { latitude longitude } chat { members { id } } beacons { id createdAt expiresAt } raid { bossName startTime hatchTime endTime } }
  mrlPowerspot { dropId maxBattle { rating } overrideMaxBattle { rating } upcomingEventCount eventRsvpCount { goingCount } }
  mrlRoute { distanceMeters startPoi { fortId location { latitude longitude } } endPoi { fortId } locationList { latitude } }
  mrlNimbraSocial { name } post { photoUrls author { id } }
  event { name location eventTime eventEndTime badgeGrants } club { name badgeGrants }
  webAR { name } generic { name } park { poiName } grhArea { s2CellId } grhGatheringPoint { bellmoot { startTime endTime } }
  popularPlayArea { polygon { latitude } } popularRaidArea { polygon { latitude } }`
const IN_BOX = `query ($input: RealityChannelMapObjectsInLatLngBoundsInput!) {
  realityChannelMapObjectsInLatLngBounds(input: $input) { ${OBJECT} }
}`
const BY_ID = `query ($ids: [ID!]!) { mapObjectsById(ids: $ids) { ${OBJECT} } }`

type Box = [west: number, south: number, east: number, north: number]
const CAPITAL: Box = [-0.05, 51.45, 0.05, 51.5]

let backend = createBackend()
beforeEach(() => {
  backend = createBackend()
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2030-05-04T12:00:00Z') })
})
afterEach(() => vi.useRealTimers())

// biome-ignore lint/suspicious/noExplicitAny: it is what the query above asks for
type Found = any

const look = async (
  [west, south, east, north]: Box,
  dropTypes = Object.keys(KINDS),
  limitDropCount = false,
) => {
  const input = {
    bounds: { sw: { lat: south, lng: west }, ne: { lat: north, lng: east } },
    zoomLevel: 13,
    sources: [{ name: 'here', dropTypes }],
    realityChannelId: '',
    limitDropCount,
  }
  const { data } = await sendOperation(backend, IN_BOX, { input })
  return data.realityChannelMapObjectsInLatLngBounds as Found[]
}
const idsOf = (objects: Found[]): string[] => objects.map(({ id }) => id)

const findById = async (...ids: string[]) =>
  (await sendOperation(backend, BY_ID, { ids })).data.mapObjectsById as Found[]

describe('around the capital', () => {
  it('there is something of each kind, and each fills only its own field', async () => {
    const objects = await look(CAPITAL)
    expect(new Set(objects.map(({ mapObjectType }) => mapObjectType))).toEqual(new Set(Object.keys(KINDS)))
    for (const { id, mapObjectType, ...fields } of objects) {
      const filled = Object.keys(fields).filter((name) => fields[name])
      expect(filled).toEqual([KINDS[mapObjectType as keyof typeof KINDS].field].filter(Boolean))
    }
  })

  it('there are gyms in all phases of a raid at any time', async () => {
    for (let time = Date.now(), step = 0; step < 10; step++) {
      vi.setSystemTime(time + step * 13 * 60_000)
      const gyms = (await look(CAPITAL, ['MRL_GYM'])).map(({ mrlGym }) => mrlGym)
      const phases = new Set(gyms.map(({ raid }) => getGymRaidPhase(raid)))
      expect([...phases].sort()).toEqual(['gym', 'raid-boss', 'raid-egg', 'raid-end', 'raid-start'])
      for (const { raid } of gyms.filter(({ raid }) => raid)) {
        expect(raid.startTime <= raid.hatchTime && raid.hatchTime < raid.endTime).toBe(true)
        expect(raid.bossName !== '').toBe(Date.now() >= Date.parse(raid.hatchTime))
      }
      for (const { createdAt, expiresAt } of gyms.flatMap(({ beacons }) => beacons)) {
        expect(Date.parse(createdAt) <= Date.now() && Date.now() < Date.parse(expiresAt)).toBe(true)
      }
    }
  })

  const now = () => new Date().toISOString()
  it.each<[string, string, (object: Found) => boolean]>([
    ['a gym with two flares', 'MRL_GYM', ({ mrlGym }) => mrlGym.beacons.length === 2],
    ['a gym with six flares', 'MRL_GYM', ({ mrlGym }) => mrlGym.beacons.length === 6],
    ['a gym where two people chat', 'MRL_GYM', ({ mrlGym }) => mrlGym.chat.members.length === 2],
    ['a gym where seven people chat', 'MRL_GYM', ({ mrlGym }) => mrlGym.chat.members.length === 7],
    ['a power spot without a battle', 'MRL_POWERSPOT', ({ mrlPowerspot }) => !mrlPowerspot.maxBattle],
    ['a power spot with a battle', 'MRL_POWERSPOT', ({ mrlPowerspot }) => mrlPowerspot.maxBattle],
    [
      'a power spot with a special battle',
      'MRL_POWERSPOT',
      ({ mrlPowerspot }) => mrlPowerspot.overrideMaxBattle,
    ],
    ['a loop', 'MRL_ROUTE', ({ mrlRoute: { startPoi, endPoi } }) => startPoi.fortId === endPoi.fortId],
    [
      'a route to somewhere else',
      'MRL_ROUTE',
      ({ mrlRoute: { startPoi, endPoi } }) => startPoi.fortId !== endPoi.fortId,
    ],
    ['a meetup that is on', 'EVENT', ({ event }) => event.eventTime <= now() && now() <= event.eventEndTime],
    ['a meetup to come', 'EVENT', ({ event }) => event.eventTime > now()],
    ['a marked meetup', 'CA_EVENT', ({ event }) => event.badgeGrants.length],
    ['a club without marks', 'CLUB', ({ club }) => !club.badgeGrants.length],
    ['a marked club', 'CLUB', ({ club }) => club.badgeGrants.length],
  ])('there is %s', async (_, kind, isWanted) => {
    expect((await look(CAPITAL, [kind])).some(isWanted)).toBe(true)
  })

  it('several routes begin at one stop, which is in one place', async () => {
    const stops = (await look(CAPITAL, ['MRL_ROUTE'])).map(({ mrlRoute }) => mrlRoute.startPoi)
    const places = Object.values(groupBy(stops, ({ fortId }) => fortId))
    expect(Math.max(...places.map(({ length }) => length))).toBeGreaterThan(1)
    for (const [first, ...others] of places) expect(others).toEqual(others.map(() => first))
  })

  it('each power spot says how many meetups are there', async () => {
    const spots = (await look(CAPITAL, ['MRL_POWERSPOT'])).map(({ mrlPowerspot }) => mrlPowerspot)
    const events = [...backend.data.mapObjects.known.values()].map((object) => object?.event as Found)
    expect(spots.some(({ upcomingEventCount }) => upcomingEventCount)).toBe(true)
    for (const { dropId, upcomingEventCount, eventRsvpCount } of spots) {
      const held = events.filter((event) => event?.dropId === dropId)
      expect(held).toHaveLength(upcomingEventCount)
      expect(held.reduce((sum, { guests }) => sum + guests, 0)).toBe(eventRsvpCount.goingCount)
    }
  })
})

it('gives everybody the same objects, also by id', async () => {
  const objects = await look(CAPITAL)
  backend = createBackend()
  expect(await findById(...idsOf(objects))).toEqual(objects)
})

it('knows no ids but its own', async () => {
  const [gym] = await look(CAPITAL, ['MRL_GYM'])
  const unknown = [
    '',
    'nothing',
    'mrl-gym-1',
    'mrl-gym-1-2-x',
    'mrl-castle-1-2-3',
    gym.id.replace(/\d+$/, '99'),
    gym.id.replace(/\d+/, '99999'),
  ]
  expect(idsOf(await findById(...unknown, gym.id))).toEqual([gym.id])
})

it('shows no meetup that is over, although its own page still does', async () => {
  const id = 'made-lamplight-stroll'
  expect(idsOf(await findById(id))).toEqual([id])
  expect(idsOf(await look([-0.13, 51.49, -0.12, 51.51], ['EVENT']))).not.toContain(id)
})

describe('in a box', () => {
  it('there is nothing from outside, nor anything that was not requested', async () => {
    const [west, south, east, north]: Box = [0.01, 51.46, 0.02, 51.47]
    const all = await look(CAPITAL, ['MRL_GYM', 'EVENT'])
    const inside = all.filter(({ mrlGym, event }) => {
      const [lng, lat] = event
        ? JSON.parse(event.location)
        : [mrlGym.location.longitude, mrlGym.location.latitude]
      return lng >= west && lng <= east && lat >= south && lat <= north
    })
    expect(inside.length).toBeGreaterThan(0)
    expect(idsOf(await look([west, south, east, north], ['MRL_GYM', 'EVENT'])).sort()).toEqual(
      idsOf(inside).sort(),
    )
  })

  it('across the 180th meridian, there are the same objects as in its two halves', async () => {
    const across = idsOf(await look([179.97, 10, -179.97, 10.05]))
    const halves = [...(await look([179.97, 10, 180, 10.05])), ...(await look([-180, 10, -179.97, 10.05]))]
    expect(across.length).toBeGreaterThan(50)
    expect(across.sort()).toEqual(idsOf(halves).sort())
  })

  it.each([0.2, 3, 40])('of %d degrees, there are a few, and the same few after it moves', async (size) => {
    const lookFrom = async (west: number) =>
      idsOf(await look([west, 30, west + size, 30 + size], undefined, true))
    const before = await lookFrom(0)
    expect(before.length).toBeGreaterThan(100)
    expect(before.length).toBeLessThan(400)
    const after = await lookFrom(size / 10)
    const stillInside = before.filter((id) => backend.data.mapObjects.known.get(id)!.place.lng >= size / 10)
    expect(after).toEqual(expect.arrayContaining(stillInside))
  })
})

describe('the control API', () => {
  it('ends a raid, and leaves the gym as it was', async () => {
    const gyms = await look(CAPITAL, ['MRL_GYM'])
    const gym = gyms.find(({ mrlGym }) => mrlGym.raid)
    backend.control.changeMapObject(gym.id, { mrlGym: { raid: null } })
    expect(await findById(gym.id)).toEqual([{ ...gym, mrlGym: { ...gym.mrlGym, raid: null } }])
  })

  it('says when there is nothing to change', async () => {
    const [gym] = await look(CAPITAL, ['MRL_GYM'])
    const change = (id: string, changes: Record<string, unknown>) => () =>
      backend.control.changeMapObject(id, changes)
    expect(change('nothing', {})).toThrow('nothing')
    expect(change(gym.id, { park: null })).toThrow('park')
    expect(change(gym.id, { mrlGym: { raids: null } })).toThrow('raids')
    expect(() => backend.control.crowdMap(undefined as never)).toThrow('count')
  })

  it('crowds the map, and empties it again', async () => {
    const phone: Box = [-0.0335, 51.4318, 0.0335, 51.522]
    const kinds = ['MRL_GYM', 'MRL_POWERSPOT', 'EVENT']
    const usual = await look(phone, kinds, true)
    backend.control.crowdMap(5000)
    const { length } = await look(phone, kinds, true)
    expect(length).toBeGreaterThan(4000)
    expect(length).toBeLessThan(6000)
    backend.control.crowdMap(null)
    expect(await look(phone, kinds, true)).toEqual(usual)
  })
})
