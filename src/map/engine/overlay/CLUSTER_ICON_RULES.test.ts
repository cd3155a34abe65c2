import { expect, it } from 'vitest'
import type { BadgeGrant } from '@/ui/badges/BadgeGrant'
import { findClusterIcon } from './CLUSTER_ICON_RULES'
import type { OverlayMapObject } from './getMapObjectPosition'

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString()

const gym = (mrlGym: object) => ({
  mapObjectType: 'MRL_GYM',
  mrlGym: { beacons: [], chat: null, raid: null, ...mrlGym },
})
const raid = { rating: 5 }
const flare = { id: 'flare' }
const club = (...badgeGrants: BadgeGrant[]) => ({ mapObjectType: 'CLUB', club: { badgeGrants } })
const meetup = (mapObjectType: string, start: number | null, ...badgeGrants: BadgeGrant[]) => ({
  mapObjectType,
  event: {
    badgeGrants,
    eventTime: start === null ? null : inHours(start),
    eventEndTime: inHours((start ?? 0) + 2),
  },
})

it.each<[string, object, string, number]>([
  ['a gym', gym({}), 'gym', 1],
  ['a raid', gym({ raid }), 'raid', 5],
  ['a raid with a flare', gym({ raid, beacons: [flare] }), 'active', 8],
  ['a gym where people talk', gym({ chat: { members: [{ id: 'ada' }] } }), 'active', 8],
  ['a gym whose chat is empty', gym({ chat: { members: [] } }), 'gym', 1],
  ['a park', { mapObjectType: 'PARK' }, 'park', 2],
  ['a post', { mapObjectType: 'POST' }, 'post', 3],
  ['a route', { mapObjectType: 'MRL_ROUTE' }, 'route', 4],
  ['a power spot', { mapObjectType: 'MRL_POWERSPOT' }, 'powerspot', 6],
  ['a playground', { mapObjectType: 'MRL_NIMBRA_SOCIAL' }, 'playground', 7],
  ['a live event of the makers', { mapObjectType: 'GENERIC' }, 'default', 0],
  ['a club', club(), 'default', 9],
  ['a club of both games’ ambassadors', club('MARKED_CA_CLUB', 'MARKED_GRIMH_CA_CLUB'), 'grhCaEntity', 10],
  ['a club of a leader', club('MARKED_CL_CLUB'), 'clEntity', 11],
  ['a club of an ambassador', club('MARKED_CA_CLUB'), 'caEntity', 12],
  ['a club of another programme', club('MARKED_PLAY_MORLET_CLUB'), 'default', 0],
  ['a meetup to come', meetup('EVENT', 1), 'event', 13],
  ['a meetup that has begun', meetup('EVENT', -1), 'active', 17],
  ['a meetup that is over', meetup('EVENT', -3), 'event', 13],
  ['a meetup without a beginning', meetup('EVENT', null), 'event', 13],
  ['a meetup of a programme', meetup('EVENT', -1, 'MARKED_PLAY_MORLET_EVENT'), 'default', 0],
  ['an ambassador’s in Grimhollow', meetup('CA_EVENT', 1, 'MARKED_GRIMH_CA_EVENT'), 'grhCaEntity', 14],
  [
    'an ambassador’s and leader’s',
    meetup('CA_EVENT', 1, 'MARKED_CA_EVENT', 'MARKED_CL_EVENT'),
    'clEntity',
    15,
  ],
  ['an ambassador’s', meetup('CA_EVENT', 1, 'MARKED_CA_EVENT'), 'caEntity', 16],
  ['one of Grimhollow that has begun', meetup('CA_EVENT', -1, 'MARKED_GRIMH_CA_EVENT'), 'grhCaEntity', 18],
  ['an ambassador’s that has begun', meetup('CA_EVENT', -1, 'MARKED_CA_EVENT'), 'activeCaClEvent', 19],
  ['an ambassador’s without a mark', meetup('CA_EVENT', -1), 'default', 0],
])('%s has its own dot and its level', (_, mapObject, icon, index) => {
  expect(findClusterIcon(mapObject as OverlayMapObject, Date.now())).toEqual({ icon, index })
})

it('with a single colour for gyms, they all look alike, but keep their stacking order', () => {
  const find = (mapObject: object) => findClusterIcon(mapObject as OverlayMapObject, Date.now(), true)
  expect(find(gym({ raid }))).toEqual({ icon: 'gym', index: 5 })
  expect(find(gym({ beacons: [flare] }))).toEqual({ icon: 'gym', index: 8 })
  expect(find(meetup('EVENT', -1))).toEqual({ icon: 'active', index: 17 })
})
