import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { t } from '@/core/i18n/useTranslation'
import { createShareRequest } from './createShareRequest'
import type { SharedMapObject } from './ShareMapObjectPresentationByKind'

const hour = (hour: number, day = 1) => new Date(2030, 0, day, hour).toISOString()

beforeEach(() => void vi.useFakeTimers({ now: new Date(2030, 0, 1, 12) }))
afterEach(() => void vi.useRealTimers())

const name = 'Old Mill'
const location = { latitude: 51.5, longitude: -0.1 }
const place = { name, location }
const gymWith = (startTime: string, hatchTime: string, endTime: string) => ({
  mrlGym: { ...place, raid: { startTime, hatchTime, endTime, rating: 5, bossName: 'Umbrix' } },
})
const powerspotWith = (rating?: string, closedTime: string | null = null) => ({
  mrlPowerspot: {
    ...place,
    activeTime: hour(0),
    inactiveTime: hour(22, 4),
    maxBattle: rating ? { rating, bossName: 'Umbrix', closedTime } : null,
  },
})

it.each<[string, Partial<SharedMapObject>, title: string, image: string, payload?: object]>([
  ['a gym', { mrlGym: { ...place, raid: null } }, 'Gym at Old Mill', 'gym', { hasRaid: false }],
  ['an announced raid', gymWith(hour(13), hour(14), hour(15)), 'Gym at Old Mill', 'gym', { hasRaid: true }],
  [
    'an egg',
    gymWith(hour(11), hour(14), hour(15)),
    'Tier 5 raid starts at 2:00 PM',
    'raid',
    { hasRaid: true },
  ],
  [
    'a raid',
    gymWith(hour(10), hour(11), hour(15)),
    'Tier 5 Umbrix raid until 3:00 PM',
    'raid',
    { hasRaid: true },
  ],
  ['a raid that is over', gymWith(hour(9), hour(10), hour(11)), 'Gym at Old Mill', 'gym', { hasRaid: false }],
  ['a power spot', powerspotWith(), 'Power spot at Old Mill', 'orm'],
  [
    'a big battle',
    powerspotWith('PLINTH_BATTLE_LEVEL_3', hour(18)),
    'Oremund battle: Umbrix, Jan 1 – Jan 4, until 6:00 PM',
    'orm',
  ],
  [
    'a gigantic battle that ends with its power spot',
    powerspotWith('PLINTH_DOUGH_BATTLE_LEVEL_1'),
    'Threnval battle: Umbrix, Jan 1 – Jan 4, until 10:00 PM',
    'thv',
  ],
  ['a route', { mrlRoute: { name, startPoi: { location } } }, 'Route at Old Mill', 'gym'],
  ['a playground', { mrlNimbraSocial: place }, 'Playground at Old Mill', 'playground'],
  ['a generic place', { generic: { ...place, description: 'Come!' } }, 'Old Mill', 'generic-map'],
  ['a gathering point', { grhGatheringPoint: place }, 'Old Mill', 'generic-map'],
])('describes %s as it is now, and says where', (_, kind, title, image, payload) => {
  const request = createShareRequest(t, { id: 'x', ...kind } as SharedMapObject)
  const link = new URL(request.externalLinkUrl).searchParams
  expect([request.externalLinkTitle, link.get('af_og_title')]).toEqual([title, title])
  expect(link.get('af_og_image')).toContain(`/${image}-link-social-preview.png`)
  expect(request.analyticsPayload).toEqual({ dropId: 'x', ...payload })
  const game = kind.generic || kind.grhGatheringPoint ? '' : 'MRL'
  expect(atob(link.get('deep_link_sub1')!)).toBe(`r=map&lat=51.5&lng=-0.1&m=x&g=${game}`)
})

it('shares a place without coordinates as a link to the app', () => {
  const mrlGym = { name, location: { latitude: 0, longitude: 0 } }
  const { externalLinkUrl } = createShareRequest(t, { id: 'x', mrlGym } as SharedMapObject)
  expect(new URL(externalLinkUrl).searchParams.has('deep_link_sub1')).toBe(false)
})
