import { uniq } from 'es-toolkit'
import type { MapBounds } from '../../src/core/geo/bounds'
import { wrapLongitude } from '../../src/core/geo/wrapLongitude'
import { findUser } from '../accounts/accounts'
import type { Person } from '../accounts/people'
import { signedIn } from '../accounts/signedIn'
import { toUserConnection } from '../accounts/toUserConnection'
import { Refusal } from '../graphql/Refusal'
import { toConnection } from '../graphql/toConnection'
import { createSeededChoices } from '../images/createSeededChoices'
import { photoOf, pictureUrl } from '../images/images'
import { isPlace } from '../location/isPlace'
import { findObjectsWithin } from '../map/objects/findObjects'
import { toPlaceRecord } from '../map/town/toPlaceRecord'
import type { Subject } from '../subject'
import type { BackendData } from '../subjects'
import {
  type Club,
  createClub,
  getClubPermissions,
  getClubRank,
  getRoles,
  getTextChannels,
  topicOfClub,
} from './Club'
import { findClub, getClub } from './findClub'

const MOST_CLUBS = 30

/** The most people that a search returns. */
const MOST_FOUND = 50

const DISCORD_SETTINGS = {
  discordChannelId: 'raids',
  discordGuild: {
    id: 'riverside',
    name: 'Riverside',
    channels: [
      { id: 'raids', name: 'raids', type: 0 },
      { id: 'voice', name: 'Voice', type: 2 },
      { id: 'news', name: 'news', type: 5 },
    ],
  },
}

/** A corner is the text of a JSON list, latitude first. */
function readCorner(text: string) {
  const [lat, lng] = JSON.parse(text) as number[]
  const corner = { lat: lat!, lng: lng! }
  if (!isPlace(corner)) throw new Refusal('The box has a corner that is no place')
  return corner
}

/** Looks for clubs nearby only in the middle of a box, since the map returns fewer objects the larger a box is. */
function getMiddle({ sw, ne }: MapBounds): MapBounds {
  const width = (ne.lng - sw.lng + 360) % 360
  const at = (share: number) => ({
    lat: sw.lat + share * (ne.lat - sw.lat),
    lng: wrapLongitude(sw.lng + share * width),
  })
  return { sw: at(0.45), ne: at(0.55) }
}

/**
 * The members of a club, others first in each. Large clubs have more than are returned, since the crowd is smaller.
 */
function findMembers({ id, memberIds, otherMembers }: Club, { accounts }: BackendData): Person[] {
  const { crowd } = accounts
  const start = Math.floor(createSeededChoices(id).between(0, crowd.length))
  const others = [...crowd.slice(start), ...crowd.slice(0, start)].slice(0, otherMembers)
  return uniq([...memberIds.flatMap((memberId) => findUser(accounts, memberId) ?? []), ...others])
}

const contains = (name: string, part: string | null | undefined) =>
  Boolean(part) && name.toLowerCase().includes(part!.toLowerCase())

export const clubs: Subject<Club[]> = {
  createData: () => [
    createClub('Riverside Raiders', 212, { creatorId: 'ada', hasDiscord: true }),
    createClub('Harbour Hunters', 87, { creatorId: 'bruno', moderatorIds: ['ada', 'nils-berg'] }),
    createClub('Night Owls', 34, { isPrivate: true, creatorId: 'bruno' }),
    createClub('Old Town Explorers', 451),
    createClub('Portal Keepers', 58),
    createClub('Lunch Break Battles', 12),
    createClub('Hillside Hatchers', 29),
    createClub('Museum Mile', 140),
    createClub('First Steps', 1023),
    createClub('Train Station Trainers', 76),
    createClub('The Long Way Home', 8),
    createClub('Weekend Wanderers', 65),
    createClub('Beacon Lighters', 310),
    createClub('Quiet Corners', 5),
    createClub('Bridge Builders', 44),
    createClub('Zoo Gate Meetups', 97),
    createClub('Friends of Morletta', 48_210, {
      memberIds: [],
      isOfficial: true,
      badgeGrants: ['MARKED_PLAY_MORLET_CLUB'],
    }),
    createClub('Grimhollow Lodge', 9310, { game: 'GRIMH', memberIds: [], isOfficial: true }),
    createClub('Lantern Society', 63, { memberIds: ['bruno', 'farid'], creatorId: 'bruno' }),
  ],
  fields: {
    Query: {
      club: (_source, { id }, { data }) => findClub(data, id),
      officialClubs: (_source, _args, { data }) => data.clubs.filter(({ isOfficial }) => isOfficial),
      officialClub: (_source, _args, { data }) => data.clubs.find(({ isOfficial }) => isOfficial) ?? null,
      clubsInLatLngBounds(_source, { input }, { data }) {
        const bounds = { sw: readCorner(input.sw), ne: readCorner(input.ne) }
        return findObjectsWithin(data.mapObjects, getMiddle(bounds), ['CLUB'], true)
          .slice(0, MOST_CLUBS)
          .map(({ club }) => club)
      },
    },
    Mutation: {
      joinClub(_source, { input }, context) {
        const me = signedIn(context)
        const club = getClub(context.data, input.clubId)
        if (club.isPrivate)
          throw new Refusal('This group is only for those who are invited', { display: true })
        if (!club.memberIds.includes(me.id)) club.memberIds.push(me.id)
        // A club that only exists on the map is added to the list of clubs when somebody joins it.
        if (!context.data.clubs.includes(club)) context.data.clubs.push(club)
        return { me, club }
      },
      reportClub(_source, { input }, context) {
        const me = signedIn(context)
        return { success: getClub(context.data, input.clubId).creatorId !== me.id }
      },
    },
    User: {
      memberOf({ id }: Person, { first, after, filterById }, { data }) {
        const clubs = data.clubs.filter(
          (club) => club.memberIds.includes(id) && (!filterById || filterById.includes(club.id)),
        )
        return toConnection(
          clubs.sort((a, b) => a.name.localeCompare(b.name)),
          { first: first ?? clubs.length, after },
        )
      },
      clubRoles({ id }: Person, { clubId }, { data }) {
        const club = findClub(data, clubId)
        return club ? getRoles(club, id).map((name) => ({ id: `${club.id}-${name}`, name })) : []
      },
      clubRank({ id }: Person, { clubId }, { data }) {
        const club = findClub(data, clubId)
        return club && getClubRank(club, id)
      },
      publicClubs: ({ id }: Person, { gameId }, { data }) =>
        data.clubs.filter(
          ({ memberIds, isPrivate, game }) =>
            memberIds.includes(id) && !isPrivate && (!gameId || game === gameId),
        ),
    },
    Club: {
      avatarUrl: ({ id, name }: Club, _args, context) => pictureUrl(context, photoOf(name, id)),
      visibility: ({ isPrivate }: Club) => (isPrivate ? 'private' : 'public'),
      creator: ({ creatorId }: Club, _args, { data }) => findUser(data.accounts, creatorId),
      amIMember: ({ memberIds }: Club, _args, { caller }) => memberIds.includes(caller?.id ?? ''),
      amIAdmin: ({ creatorId }: Club, _args, { caller }) => creatorId === caller?.id,
      myPermissions: (club: Club, _args, { caller }) => getClubPermissions(club, caller?.id ?? ''),
      createdByCommunityAmbassador: ({ badgeGrants }: Club) => badgeGrants.includes('MARKED_CA_CLUB'),
      location: ({ place }: Club) => place && `[${place.lng}, ${place.lat}]`,
      mapObjectLocation: ({ place }: Club) => place && { latitude: place.lat, longitude: place.lng },
      place: ({ place }: Club) => place && toPlaceRecord(place),
      topicId: topicOfClub,
      clubDiscordSettings: ({ hasDiscord }: Club) => (hasDiscord ? DISCORD_SETTINGS : null),
      activeMembers: ({ memberIds }: Club, page, { data }) =>
        toUserConnection(
          memberIds.flatMap((id) => findUser(data.accounts, id) ?? []),
          page,
        ),
      members: (club: Club, page, { data }) =>
        toUserConnection(findMembers(club, data), page, club.memberIds.length + club.otherMembers),
      memberSearch: (club: Club, { username, displayName }, { data }) =>
        findMembers(club, data)
          .filter(
            (member) => contains(member.username, username) || contains(member.displayName, displayName),
          )
          .slice(0, MOST_FOUND),
      channels: (club: Club, { first, after }) => {
        const channels = getTextChannels(club)
        return toConnection(channels, { first: first ?? channels.length, after })
      },
    },
  },
}
