import { expect, it } from 'vitest'
import { createMapFilter } from '../createMapFilter'
import { type MapFilterChoices, NO_MAP_FILTER_CHOICES } from '../MapFilterChoices'
import { getWebFilterRules } from './getWebFilterRules'
import type { WebFilterableMapObject } from './WebFilterableMapObject'

const MEGA_ENHANCED = 16

const make = (
  mapObjectType: string,
  details: Partial<WebFilterableMapObject> = {},
): WebFilterableMapObject => ({
  mapObjectType,
  event: null,
  mrlGym: null,
  mrlPowerspot: null,
  mrlRoute: null,
  ...details,
})
const gym = (isMegaEnhancedEligible: boolean, rating?: number) =>
  make('MRL_GYM', {
    mrlGym: {
      isMegaEnhancedEligible,
      beacons: [{ id: 'flare' }],
      raid: rating ? { rating, bossName: 'Owl', bossImageUrl: '/owl.png' } : null,
    },
  })
const meetup = (mapObjectType: string, eventType?: string) =>
  make(mapObjectType, { event: { quillmarLiveEvent: eventType ? { eventType } : null } })

const MAP = {
  gym: gym(false),
  raid: gym(false, 5),
  mega: gym(false, MEGA_ENHANCED),
  eligible: gym(true),
  eligibleRaid: gym(true, 5),
  brokenGym: make('MRL_GYM'),
  megaMeetup: meetup('CA_EVENT', 'SUPERMEGAS'),
  otherMeetup: meetup('CA_EVENT', 'COMMUNITY_DAY'),
  ownMeetup: meetup('CA_EVENT'),
  privateMeetup: meetup('EVENT', 'SUPERMEGAS'),
  park: make('PARK'),
}

const PREVIEW = { isWithinSuperMegaPreviewWindow: true }
const ELIGIBLE = { showsEligibleGyms: true }
const ACTIVE: Partial<MapFilterChoices> = {
  RAIDS: { ...NO_MAP_FILTER_CHOICES.RAIDS, raidTypes: ['ACTIVE_RAID'] },
}

it.each([
  ['EVENT_RAIDS', {}, {}, 'mega megaMeetup'],
  ['EVENT_RAIDS', PREVIEW, {}, 'mega eligible eligibleRaid megaMeetup'],
  ['EVENT_RAIDS', ELIGIBLE, {}, 'mega eligible eligibleRaid megaMeetup'],
  ['RAIDS', ELIGIBLE, {}, 'raid mega eligibleRaid'],
  ['RAIDS', PREVIEW, {}, 'raid mega eligible eligibleRaid'],
  ['RAIDS', PREVIEW, ACTIVE, 'raid mega eligibleRaid'],
  ['PARKS', {}, {}, 'park'],
  ['FLARES', {}, {}, undefined],
])('on the web site, the filter %s with %j and %j shows: %s', (type, options, chosen, names) => {
  const rules = getWebFilterRules({
    isWithinSuperMegaPreviewWindow: false,
    showsEligibleGyms: false,
    ...options,
  })
  const filter = createMapFilter(type, { ...NO_MAP_FILTER_CHOICES, ...chosen }, rules)
  const shown = filter?.filterMapObjects(Object.values(MAP))
  const getName = (object: WebFilterableMapObject) =>
    Object.entries(MAP).find(([, other]) => other === object)![0]
  expect(shown?.map(getName).join(' ')).toBe(names)
})

it('reports event raids, which the app has no filter for, to analytics', () => {
  const rules = getWebFilterRules({ isWithinSuperMegaPreviewWindow: false, showsEligibleGyms: false })
  const filter = createMapFilter('EVENT_RAIDS', NO_MAP_FILTER_CHOICES, rules)!
  expect(filter.getAnalyticsPayload()).toEqual({ eventRaidsFilterSettings: {} })
  expect(filter.getMapObjectTypes()).toEqual(['MRL_GYM', 'CA_EVENT'])
  expect(createMapFilter('EVENT_RAIDS', NO_MAP_FILTER_CHOICES)).toBeNull()
})
