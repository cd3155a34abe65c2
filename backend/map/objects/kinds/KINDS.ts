import type { MapObjectType } from '../../../../src/map/record/MapObjectType'
import { createPlaceChat } from '../../../chat/places/PlaceChat'
import { createClub } from '../../../clubs/Club'
import { bendShape } from '../../town/bend'
import type { District } from '../../town/districts'
import { pick } from '../../town/random'
import { centreOf } from '../../town/shapes'
import { toPlace } from '../../town/units'
import { minutesFromNow } from '../cycles'
import { createGatheringPoint, createHabitat } from './createGatheringPoint'
import { createGym } from './createGym'
import { createPowerspot } from './createPowerspot'
import { createRoute, findRouteStart } from './createRoute'
import { findStreetPlace } from './findStreetPlace'
import { planCommunityMeetup, planMeetup } from './planMeetup'
import type { Place, Seed } from './Seed'
import { creature, photo, toLocation } from './values'
import { BOSSES, CLUB_ENDS, MORE_POSTS, POSTS } from './words'

interface Kind {
  /** Roughly how many there are in a district. */
  density: number
  /** It covers the land, so `crowd` can't add more of it. */
  isArea?: boolean
  /** The field of a map object that it fills; none for those that the schema does not know. */
  field?: string
  /** Finds the place where it has to be, or null if there is no room. By default it is anywhere along the streets. */
  findPlace?(district: District, index: number, next: () => number): Place | null
  /** In some districts, all objects of this kind are next to the first one of the `host` kind. */
  host?: MapObjectType
  create(seed: Seed): object
}

/** A crowded map has more parks than the town, so the others are along the streets. */
const findPark: Kind['findPlace'] = (district, index, next) => {
  const park = district.inside().blocks.filter(({ kind, name }) => kind === 'park' && name)[index]
  if (park) return { at: centreOf(bendShape(park.shape)), name: park.name }
  return index > 0 ? findStreetPlace(district, index, next) : null
}

const createClubOfDistrict = ({ id, district, at, next }: Seed) =>
  createClub(`${district.name} ${pick(CLUB_ENDS, next())}`, 3 + Math.floor(next() * 400), {
    id: `${id}-club`,
    memberIds: [],
    place: toPlace(at),
    badgeGrants:
      next() < 0.3 ? [pick(['MARKED_CA_CLUB', 'MARKED_CL_CLUB', 'MARKED_GRIMH_CA_CLUB'], next())] : [],
  })

const AUTHORS =
  'bruno farid greta ivo lena amina-adeyemi nils-berg ines-costa kenji-tanaka niamh-quinn rohan-patel rudo-moyo mei-zhang'.split(
    ' ',
  )

/** Only its author's friends may see this post. */
const POST_FOR_FRIENDS = 'post-12794-8512-1'

/** Posts are dealt out in turn, so that neighbouring districts never have the same text. */
const pickPost = ({ column, row, index }: Seed) =>
  index
    ? MORE_POSTS[(column + 2 * row + index) % MORE_POSTS.length]!
    : POSTS[(column + 3 * row) % POSTS.length]!

const createPost = (seed: Seed) => {
  const { id, at, next, column, row, index } = seed
  const age = next() * 23 * 60
  const [picture, body] = pickPost(seed)
  return {
    id: `${id}-post`,
    createdAt: () => minutesFromNow(-age),
    photoIds: [`drawings/post-${picture}`],
    body,
    authorId: AUTHORS[(column + 5 * row + 3 * index) % AUTHORS.length]!,
    visibility: id === POST_FOR_FRIENDS ? 'FRIENDS' : 'EVERYONE',
    likerIds: id === POST_FOR_FRIENDS ? [] : AUTHORS.filter(() => next() < 0.3),
    location: toLocation(at),
  }
}

const createPlayground = ({ id, name, at, next }: Seed) => ({
  name,
  location: toLocation(at),
  deepLinkUrl: `https://morletta.example/playgrounds/${id}`,
  hintImageUrl: creature(pick(BOSSES, next())),
  morletCount: Math.floor(next() * 12),
})

const createGeneric = ({ id, name, at }: Seed) => ({
  id: `${id}-generic`,
  name: `Information at ${name}`,
  description: 'Come and ask us anything. **We are here all weekend**, and we have stickers.',
  imageUrl: photo(name, id),
  mapIconUrl: creature('Information'),
  location: toLocation(at),
  startTime: () => minutesFromNow(-60),
  endTime: () => minutesFromNow(48 * 60),
  gameShortCode: 'LMR',
  enableChat: true,
  enableSharing: true,
  enableNavigation: true,
  chat: createPlaceChat('LMR', id, 3),
})

const createScene = ({ id, name, at }: Seed) => ({
  id: `${id}-scene`,
  name: `Portal at ${name}`,
  description: 'Look through it with your camera. Something looks back.',
  iconURL: creature('Portal'),
  dropURL: `https://scenes.quillmar.example/${id}`,
  location: toLocation(at),
})

/** The outline of its district. Like those of the games, it is counter-clockwise and ends with its first corner. */
const createOutline = ({ district }: Seed) => {
  const outline = bendShape(district.shape).reverse().map(toLocation)
  return [...outline, outline[0]!]
}

/** All kinds of objects on the map. Add new ones at the end, since each changes the made-up objects of those after it. */
export const KINDS: Record<MapObjectType, Kind> = {
  MRL_GYM: { density: 3.5, field: 'mrlGym', create: createGym },
  MRL_POWERSPOT: { density: 1.3, field: 'mrlPowerspot', create: createPowerspot },
  MRL_ROUTE: {
    density: 1.2,
    field: 'mrlRoute',
    findPlace: findRouteStart,
    create: createRoute,
  },
  MRL_NIMBRA_SOCIAL: { density: 0.4, field: 'mrlNimbraSocial', create: createPlayground },
  POST: { density: 1.2, field: 'post', create: createPost },
  EVENT: { density: 1.2, field: 'event', host: 'MRL_POWERSPOT', create: (seed) => planMeetup(seed, []) },
  CA_EVENT: { density: 0.3, field: 'event', create: planCommunityMeetup },
  CLUB: { density: 0.7, field: 'club', create: createClubOfDistrict },
  PARK: {
    density: 0.9,
    field: 'park',
    findPlace: findPark,
    create: ({ id, name, at }) => ({ id: `${id}-park`, poiName: name, location: toLocation(at) }),
  },
  GENERIC: { density: 0.15, field: 'generic', create: createGeneric },
  WEB_AR: { density: 0.2, field: 'webAR', create: createScene },
  GRH_GATHERING_POINT: { density: 2, field: 'grhGatheringPoint', create: createGatheringPoint },
  GRH_AREA: { density: 1, isArea: true, field: 'grhArea', create: createHabitat },
  POPULAR_PLAY_AREA: {
    density: 0.15,
    isArea: true,
    field: 'popularPlayArea',
    create: (seed) => ({ clusterName: seed.district.name, polygon: createOutline(seed) }),
  },
  POPULAR_RAID_AREA: {
    density: 0.1,
    isArea: true,
    field: 'popularRaidArea',
    create: (seed) => ({ clusterId: seed.id, polygon: createOutline(seed) }),
  },
  MRL_WAYSTONE: { density: 0.5, create: () => ({}) },
  PLAYER_ACTIVITY: { density: 0.1, create: () => ({}) },
}
