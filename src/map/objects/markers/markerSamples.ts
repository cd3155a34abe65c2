import type { MarkersGallery_Query$rawResponse } from '@/__generated__/MarkersGallery_Query.graphql'
import { TimeMs } from '@/core/time/TimeMs'

type MapObject = MarkersGallery_Query$rawResponse['mapObjectsById'][number]

const location = { latitude: 51.4769, longitude: 0.001 }
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * TimeMs.MINUTE).toISOString()
const picture = (path: string) => `${window.location.origin}/images/${path}`
const createPeople = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: `person-${index}` }))

const gym = (flares = 0, chatters = 0, raid: [hatchesIn: number] | null = null): Partial<MapObject> => ({
  mrlGym: {
    name: 'Old Pump',
    location,
    raid: raid && {
      startTime: inMinutes(-60),
      hatchTime: inMinutes(raid[0]),
      endTime: inMinutes(60),
      eggImageUrl: picture('eggs/5'),
      bossImageUrl: picture('creatures/Cindermaw'),
    },
    beacons: createPeople(flares).map((user) => ({
      id: `flare-${flares}-${user.id}`,
      dropId: `gym-${flares}`,
      expiresAt: inMinutes(30),
      user,
    })),
    chat: { id: `chat-${chatters}`, members: createPeople(chatters) },
  },
})

const powerspot = (rating: string | null, goingCount = 0, openMinute = 0): Partial<MapObject> => ({
  mrlPowerspot: {
    name: 'Old Mill',
    location,
    activeTime: inMinutes(-60 * 24),
    inactiveTime: inMinutes(60 * 24),
    battleOpenHour: openMinute,
    battleClosedHour: 24 * 60,
    overrideBattleStartMinutes: null,
    overrideBattleEndMinutes: null,
    overrideMaxBattle: null,
    maxBattle: rating
      ? { rating, openTime: inMinutes(0), bossName: 'Thornox', bossImageUrl: picture('creatures/Thornox') }
      : null,
    upcomingEventCount: goingCount,
    eventRsvpCount: { goingCount },
  },
})

const meetup = (startsIn: number, badgeGrants: string[]): Partial<MapObject> => ({
  event: {
    id: `meetup-${startsIn}`,
    name: 'Raid hour',
    mapObjectLocation: location,
    eventTime: inMinutes(startsIn),
    eventEndTime: inMinutes(startsIn + 60),
    badgeGrants,
  },
})

const group = (grant: string): Partial<MapObject> => ({
  club: { id: `group-${grant}`, name: 'Raiders', mapObjectLocation: location, badgeGrants: [grant] },
})

const route = (start: string, end: string): Partial<MapObject> => {
  const [startPoi, endPoi] = [start, end].map((fortId) => ({
    fortId,
    imageUrl: fortId && picture(`places/${fortId}`),
    location,
  }))
  return {
    mrlRoute: { id: `route-${start}-${end}`, name: 'River Loop', startPoi: startPoi!, endPoi: endPoi! },
  }
}

export const SAMPLES: Record<string, Partial<MapObject>> = {
  Gym: gym(),
  'with people in its chat': gym(0, 2),
  'with many, and oneself': gym(0, 7),
  'with flares': gym(3),
  'with an egg': gym(0, 0, [30]),
  'with an egg and flares': gym(12, 0, [30]),
  'with a boss': gym(0, 0, [-5]),
  'with a boss and flares': gym(2, 0, [-5]),
  'Power spot': powerspot(null),
  'before a battle': powerspot('PLINTH_BATTLE_LEVEL_3', 0, 24 * 60 - 1),
  'before a gigantic battle': powerspot('PLINTH_DOUGH_BATTLE_LEVEL_1', 0, 24 * 60 - 1),
  'with a battle': powerspot('PLINTH_BATTLE_LEVEL_3'),
  'with a gigantic battle and meetups': powerspot('PLINTH_DOUGH_BATTLE_LEVEL_1', 14),
  Playground: { mrlNimbraSocial: { name: 'Elm Swings', location, morletCount: 5 } },
  Park: { park: { id: 'park', poiName: 'Elm Green', location } },
  Group: { club: { id: 'group', name: 'Raiders', mapObjectLocation: location, badgeGrants: [] } },
  'of a leader': group('MARKED_CL_CLUB'),
  'of organised play': group('MARKED_PLAY_MORLET_CLUB'),
  'of Grimhollow': group('MARKED_GRIMH_CA_CLUB'),
  Meetup: meetup(60, []),
  'of an ambassador, now': meetup(-10, ['MARKED_CA_EVENT']),
  Route: route('fountain', 'tower'),
}

/** Markers whose lower end is on their place. */
export const PINS: Record<string, Partial<MapObject>> = {
  Photo: { post: { id: 'post', author: null, photoUrls: [picture('places/bridge')], location } },
  'that does not load': { post: { id: 'lost', author: null, photoUrls: [picture('lost')], location } },
  'AR scene': { webAR: { id: 'scene', name: 'Dragon', iconURL: picture('places/portal'), location } },
  Information: {
    generic: { id: 'generic', name: 'Fair Booth', mapIconUrl: picture('places/stand'), location },
  },
}

/** For a map that shows nothing but routes. */
export const ROUTES: Record<string, Partial<MapObject>> = {
  'Route among routes': route('mill', 'harbour'),
  'back to its start': route('gate', 'gate'),
  'without a picture': route('', 'tower'),
}

/** Creates a map object from an entry of the samples. Its id says what it shows. */
export const createMapObject = ([id, kind]: [string, Partial<MapObject>]): MapObject => ({
  id,
  mapObjectType: 'ANY',
  post: null,
  mrlGym: null,
  mrlPowerspot: null,
  mrlNimbraSocial: null,
  mrlRoute: null,
  club: null,
  event: null,
  webAR: null,
  generic: null,
  park: null,
  ...kind,
})
