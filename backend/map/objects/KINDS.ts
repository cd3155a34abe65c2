import { pictureUrl } from '../../images/images'
import type { Context } from '../../subject'
import { getMeetupTimes, getRaidTimes, hoursOfToday, minutesFromNow } from './cycles'
import { s2CellToken } from './s2CellToken'

type Place = { lat: number; lng: number }

/** What a kind is made from. `next` gives numbers from 0 to 1, the same ones for the same object. */
export interface Seed {
  id: string
  /** What the place is called. */
  name: string
  place: Place
  /** Places around it, for ways and outlines. */
  around: Place[]
  next: () => number
}

/** Values of the data can be functions of the request. */
const photo = (id: string) => (_args: object, context: Context) => pictureUrl(context, `places/${id}`)
const drawing =
  (path: string) =>
  (_args: object, { origin }: Context) =>
    `${origin}/images/${path}`

const pick = <Item>(items: readonly Item[], share: number): Item => items[Math.floor(share * items.length)]!
const toLocation = ({ lat, lng }: Place) => ({ latitude: lat, longitude: lng })
const toText = ({ lat, lng }: Place) => `[${lng}, ${lat}]`

const BOSSES = ['Bramblit', 'Cindermaw', 'Duskel', 'Fennoc', 'Glimmerfin', 'Mossback', 'Orriwing', 'Thornox']
const AREA_TYPES = ['DESERT', 'SWAMP', 'FOREST']
export const ROUTE_TAGS = ['Art', 'Nature', 'Hilly', 'By the water', 'Good at night', 'Short stops']

const createFlare = (dropId: string, index: number) => ({
  id: `${dropId}-flare-${index}`,
  dropId,
  createdAt: minutesFromNow(-4),
  expiresAt: minutesFromNow(18 + index),
  user: (_args: object, { data }: Context) => data.accounts.people[1 + (index % 8)],
})

const createChat = (id: string, size: number) => ({
  id: `${id}-chat`,
  members: (_args: object, { data }: Context) => data.accounts.people.slice(1, 1 + size),
})

const stop = ({ id, place }: Pick<Seed, 'id' | 'place'>) => ({
  fortId: id,
  imageUrl: photo(id),
  location: toLocation(place),
})

const createGym = ({ id, name, place, next }: Seed) => {
  const [share, level, boss, life] = [next(), next(), next(), next()]
  const bossName = pick(BOSSES, boss)
  return {
    name,
    location: toLocation(place),
    imageUrl: photo(id),
    deepLinkUrl: `https://morletta.example/gyms/${id}`,
    isEventGym: next() < 0.05,
    isMegaEnhancedEligible: next() < 0.1,
    chat: life > 0.9 ? createChat(id, life > 0.97 ? 7 : 2) : null,
    beacons:
      life < 0.08 ? Array.from({ length: life < 0.02 ? 6 : 2 }, (_, index) => createFlare(id, index)) : [],
    raid() {
      const raid = share < 0.7 ? getRaidTimes(share / 0.7) : null
      if (!raid) return null
      const { hasHatched, ...times } = raid
      return {
        ...times,
        rating: pick([1, 3, 5, 6], level),
        bossName: hasHatched ? bossName : '',
        bossImageUrl: hasHatched ? drawing(`creatures/${bossName}`) : null,
        eggImageUrl: drawing(`eggs/${pick([1, 3, 5, 6], level)}`),
      }
    },
  }
}

const createBattle = (next: () => number) => {
  const bossName = pick(BOSSES, next())
  const level = next()
  return {
    rating: level > 0.85 ? 'PLINTH_DOUGH_BATTLE_LEVEL_1' : `PLINTH_BATTLE_LEVEL_${Math.ceil(level * 6) || 1}`,
    bossName,
    bossImageUrl: drawing(`creatures/${bossName}`),
    openTime: hoursOfToday(0),
    closedTime: hoursOfToday(24),
  }
}

const createPowerspot = ({ id, name, place, next }: Seed) => {
  const [hasBattle, isSpecial] = [next() < 0.8, next() < 0.2]
  return {
    name,
    location: toLocation(place),
    deepLinkUrl: `https://morletta.example/powerspots/${id}`,
    dropId: id,
    activeTime: minutesFromNow(-24 * 60),
    inactiveTime: minutesFromNow(3 * 24 * 60),
    battleOpenHour: 6 * 60,
    battleClosedHour: 21 * 60,
    maxBattle: hasBattle ? createBattle(next) : null,
    overrideMaxBattle: isSpecial ? createBattle(next) : null,
    overrideBattleStartMinutes: isSpecial ? 12 * 60 : null,
    overrideBattleEndMinutes: isSpecial ? 18 * 60 : null,
    upcomingEventCount: 0,
    eventRsvpCount: { goingCount: 0 },
  }
}

const createRoute = ({ id, name, place, around, next }: Seed) => {
  const isLoop = next() < 0.3
  // Some begin at the same stop.
  const start = stop({ id: `${id.slice(0, id.lastIndexOf('-'))}-stop`, place })
  const distanceMeters = Math.round(400 + next() * 4000)
  return {
    id: `${id}-way`,
    name: `${name} walk`,
    description: 'A walk past the nicest stops of the neighbourhood.',
    distanceMeters,
    durationSeconds: distanceMeters * 0.8,
    reversible: next() < 0.5,
    tagList: ROUTE_TAGS.filter(() => next() < 0.3),
    startPoi: start,
    endPoi: isLoop ? start : stop({ id: `${id}-end`, place: around.at(-1) ?? place }),
    locationList: around.map(toLocation),
  }
}

const createMeetup =
  (badgeGrants: string[]) =>
  ({ id, name, place, next }: Seed) => {
    const share = next()
    return {
      id: `${id}-meetup`,
      name: `${pick(['Raid hour', 'Coffee and trades', 'Sunday walk', 'Night hunt', 'First steps'], next())} at ${name}`,
      imageUrl: photo(id),
      location: toText(place),
      mapObjectLocation: toLocation(place),
      eventTime: () => getMeetupTimes(share).eventTime,
      eventEndTime: () => getMeetupTimes(share).eventEndTime,
      badgeGrants: badgeGrants.slice(0, 1 + Math.floor(next() * badgeGrants.length)),
    }
  }

const createOutline = ({ place }: Seed) =>
  Array.from({ length: 9 }, (_, corner) => {
    const turn = (corner / 9) * 2 * Math.PI
    return { latitude: place.lat + 0.003 * Math.sin(turn), longitude: place.lng + 0.005 * Math.cos(turn) }
  })

const createClub = ({ id, name, place, next }: Seed) => ({
  id: `${id}-club`,
  name: `${name} ${pick(['Raiders', 'Explorers', 'Wanderers', 'Early Birds'], next())}`,
  memberIds: [],
  otherMembers: Math.ceil(next() * 400),
  place,
  badgeGrants:
    next() < 0.25 ? [pick(['MARKED_CA_CLUB', 'MARKED_CL_CLUB', 'MARKED_PLAY_MORLET_CLUB'], next())] : [],
})

interface Kind {
  /** How many there are in a district, about. */
  density: number
  /** The field of a map object that it fills; none for those that the schema does not know. */
  field?: string
  create(seed: Seed): object
}

/** What stands on the map. The names are those of the map's kinds. */
export const KINDS = {
  MRL_GYM: { density: 3.5, field: 'mrlGym', create: createGym },
  MRL_POWERSPOT: { density: 1.3, field: 'mrlPowerspot', create: createPowerspot },
  MRL_ROUTE: { density: 0.8, field: 'mrlRoute', create: createRoute },
  MRL_NIMBRA_SOCIAL: {
    density: 0.4,
    field: 'mrlNimbraSocial',
    create: ({ id, name, place, next }) => ({
      name,
      location: toLocation(place),
      deepLinkUrl: `https://morletta.example/playgrounds/${id}`,
      hintImageUrl: drawing(`creatures/${pick(BOSSES, next())}`),
      morletCount: Math.floor(next() * 12),
    }),
  },
  POST: {
    density: 1.2,
    field: 'post',
    create: ({ id, name, place, next }) => ({
      id: `${id}-post`,
      createdAt: minutesFromNow(-next() * 3000),
      photoIds: [`places/${id}`],
      body: `Look what I have found at ${name}!`,
      authorId: pick(['bruno', 'farid', 'greta', 'ivo'], next()),
      location: toLocation(place),
    }),
  },
  EVENT: { density: 0.8, field: 'event', create: (seed) => ({ ...createMeetup([])(seed), badgeGrants: [] }) },
  CA_EVENT: {
    density: 0.3,
    field: 'event',
    create: createMeetup(['MARKED_CA_EVENT', 'MARKED_CL_EVENT']),
  },
  CLUB: { density: 0.7, field: 'club', create: createClub },
  PARK: {
    density: 0.9,
    field: 'park',
    create: ({ id, name, place }) => ({ id: `${id}-park`, poiName: name, location: toLocation(place) }),
  },
  GENERIC: {
    density: 0.15,
    field: 'generic',
    create: ({ id, name, place }) => ({
      id: `${id}-generic`,
      name: `Information point ${name}`,
      description: 'Come and ask. **We are here all weekend.**',
      imageUrl: photo(id),
      mapIconUrl: photo(id),
      location: toLocation(place),
      startTime: minutesFromNow(-60),
      endTime: minutesFromNow(48 * 60),
      gameShortCode: 'LMR',
      enableChat: true,
      enableSharing: true,
      enableNavigation: true,
      chat: createChat(id, 3),
    }),
  },
  WEB_AR: {
    density: 0.2,
    field: 'webAR',
    create: ({ id, name, place }) => ({
      id: `${id}-scene`,
      name: `Portal at ${name}`,
      description: 'Look through it with your camera.',
      iconURL: photo(id),
      dropURL: `https://scenes.quillmar.example/${id}`,
      location: toLocation(place),
    }),
  },
  GRH_GATHERING_POINT: {
    density: 2,
    field: 'grhGatheringPoint',
    create: ({ id, name, place, next }) => ({
      id: `${id}-point`,
      name,
      imageUrl: photo(id),
      areaType: pick(AREA_TYPES, next()),
      location: toLocation(place),
      bellmoot:
        next() < 0.4
          ? {
              startTime: minutesFromNow(-20),
              endTime: minutesFromNow(next() * 90),
              monsters: [
                {
                  name: pick(BOSSES, next()),
                  iconUrl: drawing(`creatures/${pick(BOSSES, next())}`),
                  rating: 1 + Math.floor(next() * 10),
                },
              ],
            }
          : null,
      chat: createChat(id, 2),
    }),
  },
  GRH_AREA: {
    density: 1,
    field: 'grhArea',
    create: ({ id, place, next }) => ({
      id: `${id}-area`,
      s2CellId: s2CellToken(place.lat, place.lng, 14),
      areaType: pick(AREA_TYPES, next()),
    }),
  },
  POPULAR_PLAY_AREA: {
    density: 0.15,
    field: 'popularPlayArea',
    create: (seed) => ({ clusterName: seed.name, polygon: createOutline(seed) }),
  },
  POPULAR_RAID_AREA: {
    density: 0.1,
    field: 'popularRaidArea',
    create: (seed) => ({ clusterId: seed.id, polygon: createOutline(seed) }),
  },
  MRL_WAYSTONE: { density: 0.5, create: () => ({}) },
  PLAYER_ACTIVITY: { density: 0.1, create: () => ({}) },
} as const satisfies Record<string, Kind>

export type KindName = keyof typeof KINDS
