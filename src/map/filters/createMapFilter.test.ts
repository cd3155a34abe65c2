import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createMapFilter } from './createMapFilter'
import type { FilterableMapObject } from './FilterableMapObject'
import { type MapFilterChoices, type NearbyBoss, NO_MAP_FILTER_CHOICES } from './MapFilterChoices'
import { restrictSourcesToMapFilters } from './restrictSourcesToMapFilters'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2030, 0, 1, 12) }))
afterEach(() => void vi.useRealTimers())

const make = (mapObjectType: string, details: Partial<FilterableMapObject> = {}): FilterableMapObject => ({
  mapObjectType,
  mrlGym: null,
  mrlPowerspot: null,
  mrlRoute: null,
  ...details,
})
const gym = (rating?: number, bossName = '', bossImageUrl: string | null = null, beacons: string[] = []) =>
  make('MRL_GYM', {
    mrlGym: {
      beacons: beacons.map((id) => ({ id })),
      raid: rating ? { rating, bossName, bossImageUrl } : null,
    },
  })
const battle = (level: string, bossName: string, bossImageUrl: string | null = '/owl.png') => ({
  rating: `PLINTH_${level}`,
  bossName,
  bossImageUrl,
  openTime: new Date(2030, 0, 1, 12).toISOString(),
})
const spot = (maxBattle?: ReturnType<typeof battle>, overrideMaxBattle?: ReturnType<typeof battle>) =>
  make('MRL_POWERSPOT', {
    mrlPowerspot: {
      maxBattle,
      overrideMaxBattle,
      overrideBattleStartMinutes: 10 * 60,
      overrideBattleEndMinutes: 14 * 60,
    },
  })
const route = (distanceMeters: number, reversible = false, tagList: string[] = []) =>
  make('MRL_ROUTE', { mrlRoute: { distanceMeters, reversible, tagList } })

const MAP = {
  quietGym: gym(),
  flareGym: gym(undefined, '', null, ['flare']),
  egg: gym(5),
  owl: gym(5, 'Owl', '/owl.png'),
  snowOwl: gym(2, 'Owl', '/snow-owl.png'),
  mega: gym(6, 'Fox'),
  brokenGym: make('MRL_GYM'),
  quietSpot: spot(),
  giantOwl: spot(battle('BATTLE_LEVEL_5', 'Owl')),
  greatOwl: spot(battle('DOUGH_BATTLE_LEVEL_1', 'Great Owl')),
  unknownLevel: spot(battle('BATTLE_LEVEL_99', 'Fox', null)),
  special: spot(battle('BATTLE_LEVEL_5', 'Owl'), battle('DOUGH_BATTLE_LEVEL_1', 'Bear', '/bear.png')),
  brokenSpot: make('MRL_POWERSPOT'),
  shortRoute: route(2000, true, ['Art', 'Nature']),
  longRoute: route(20_000, false, ['Art']),
  endlessRoute: route(20_001),
  brokenRoute: make('MRL_ROUTE'),
  park: make('PARK'),
  meetup: make('EVENT'),
  communityMeetup: make('CA_EVENT'),
  club: make('CLUB'),
  post: make('POST'),
  stage: make('GENERIC'),
  waystone: make('MRL_WAYSTONE'),
  playground: make('MRL_NIMBRA_SOCIAL'),
  playArea: make('POPULAR_PLAY_AREA'),
  raidArea: make('POPULAR_RAID_AREA'),
}

const boss = (name: string, imageUrl = ''): NearbyBoss => ({ name, imageUrl, tier: 5 })
const OWL = boss('Owl', '/owl.png')
const tag = (translation: string) => ({ key: translation.toLowerCase(), translation })

type Type = keyof MapFilterChoices
const choose = (type: string, chosen: object): MapFilterChoices => ({
  ...NO_MAP_FILTER_CHOICES,
  [type]: { ...NO_MAP_FILTER_CHOICES[type as Type], ...chosen },
})

it.each<[string, object, string, number]>([
  ['EVENTS', {}, 'meetup communityMeetup', 0],
  ['GROUPS', {}, 'club', 0],
  ['GYMS', {}, 'quietGym flareGym egg owl snowOwl mega brokenGym', 0],
  ['LIVE_EVENTS', {}, 'stage', 0],
  ['PARKS', {}, 'park', 0],
  ['POSTS', {}, 'post', 0],
  ['POPULAR_PLAY_AREA', {}, 'playArea', 0],
  ['POPULAR_RAID_AREA', {}, 'raidArea', 0],
  ['PLAYGROUNDS', {}, 'playground', 0],
  ['WAYSTONES', {}, 'waystone', 0],
  ['FLARES', {}, 'flareGym', 0],

  ['RAIDS', {}, 'egg owl snowOwl mega', 0],
  ['RAIDS', { raidTypes: ['ACTIVE_RAID'] }, 'owl snowOwl', 1],
  ['RAIDS', { raidTypes: ['EGG'] }, 'egg mega', 1],
  ['RAIDS', { raidTypes: ['EGG', 'ACTIVE_RAID'] }, 'egg owl snowOwl mega', 2],
  ['RAIDS', { raidTiers: [4] }, 'mega', 1],
  ['RAIDS', { raidTiers: [5], raidMorlet: [OWL] }, 'owl', 2],
  ['RAIDS', { raidMorlet: [boss('Fox')] }, 'mega', 1],

  ['MAX', {}, 'quietSpot giantOwl greatOwl unknownLevel special', 0],
  ['MAX', { maxTypes: ['NONE'], maxTiers: [5] }, 'quietSpot', 2],
  ['MAX', { maxTypes: ['ORM'] }, 'giantOwl unknownLevel', 1],
  ['MAX', { maxTypes: ['THV'] }, 'greatOwl special', 1],
  ['MAX', { maxTiers: [6] }, 'quietSpot greatOwl special', 1],
  ['MAX', { maxMorlet: [OWL] }, 'quietSpot giantOwl greatOwl', 1],
  ['MAX', { maxMorlet: [boss('Fox')] }, 'quietSpot unknownLevel', 1],

  ['THV', {}, 'greatOwl special', 0],
  ['THV', { maxMorlet: [OWL, boss('Bear', '/bear.png')] }, 'special', 2],

  ['ORM', {}, 'giantOwl', 0],
  ['ORM', { maxTiers: [5], maxMorlet: [OWL] }, 'giantOwl', 2],
  ['ORM', { maxTiers: [4] }, '', 1],
  ['ORM', { maxMorlet: [boss('Great Owl', '/owl.png')] }, '', 1],

  ['ROUTES', {}, 'shortRoute longRoute', 0],
  ['ROUTES', { minRouteLengthKm: 2, maxRouteLengthKm: 10 }, 'shortRoute', 1],
  ['ROUTES', { minRouteLengthKm: 3 }, 'longRoute', 1],
  ['ROUTES', { reversible: true, tags: [tag('Art')] }, 'shortRoute', 2],
  ['ROUTES', { tags: [tag('Art')] }, 'shortRoute longRoute', 1],
  ['ROUTES', { tags: [tag('Art'), tag('Hilly')] }, '', 2],
  [
    'ROUTES',
    { showGyms: true, minRouteLengthKm: 20 },
    'quietGym flareGym egg owl snowOwl mega brokenGym longRoute',
    2,
  ],
])('the filter %s with %j shows: %s', (type, chosen, names, count) => {
  const filter = createMapFilter(type, choose(type, chosen))!
  const shown = filter.filterMapObjects(Object.values(MAP))
  expect(Object.entries(MAP).flatMap(([name, object]) => (shown.includes(object) ? name : []))).toEqual(
    names ? names.split(' ') : [],
  )
  expect(filter.getNumActiveFilters()).toBe(count)
})

it('tells analytics what has been chosen', () => {
  const bosses = { maxTiers: [5], maxMorlet: [OWL] }
  const payloads = [
    ['RAIDS', { raidTypes: ['EGG'], raidTiers: [1, 5], raidMorlet: [OWL] }],
    ['MAX', { ...bosses, maxTypes: ['NONE', 'THV'] }],
    ['THV', { maxMorlet: [OWL] }],
    ['ORM', bosses],
    ['ROUTES', { minRouteLengthKm: 2, tags: [tag('Art')] }],
    ['PARKS', {}],
  ].map(([type, chosen]) =>
    createMapFilter(type as string, choose(type as string, chosen as object))!.getAnalyticsPayload(),
  )
  expect(payloads).toEqual([
    { raidFilterSettings: { types: ['EGG'], tiers: ['1', '5'], morlet: ['Owl'] } },
    { maxFilterSettings: { types: ['NONE', 'THV'], tiers: ['5'], morlet: ['Owl'] } },
    { thvFilterSettings: { morlet: ['Owl'] } },
    { ormFilterSettings: { tiers: ['5'], morlet: ['Owl'] } },
    {
      routesFilterSettings: {
        minLengthKm: 2,
        maxLengthKm: 20,
        reversible: false,
        tags: ['art'],
        showGyms: false,
      },
    },
    {},
  ])
})

it('asks the sources of a channel only for what the selected filters show', () => {
  const sources = [
    { name: 'game', dropTypes: ['POST', 'MRL_GYM', 'MRL_ROUTE'] },
    { name: 'empty', dropTypes: null },
  ]
  const restrict = (...filters: [string, object][]) =>
    restrictSourcesToMapFilters(
      sources,
      filters.map(([type, chosen]) => createMapFilter(type, choose(type, chosen))!),
    ).map(({ dropTypes }) => dropTypes)

  expect(restrict()).toEqual([['POST', 'MRL_GYM', 'MRL_ROUTE'], null])
  expect(restrict(['GYMS', {}])).toEqual([['MRL_GYM'], []])
  expect(restrict(['ROUTES', { showGyms: true }])).toEqual([['MRL_GYM', 'MRL_ROUTE'], []])
  expect(restrict(['ROUTES', {}], ['POSTS', {}])).toEqual([['POST', 'MRL_ROUTE'], []])
  expect(restrictSourcesToMapFilters(null, [])).toEqual([])
})
