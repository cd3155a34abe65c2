import type { MapBounds } from '../../src/core/geo/bounds'
import { wrapLongitude } from '../../src/core/geo/wrapLongitude'
import { findUser } from '../accounts/accounts'
import type { Person } from '../accounts/people'
import { requireUser } from '../accounts/requireUser'
import { toUserConnection } from '../accounts/toUserConnection'
import { Refusal } from '../graphql/Refusal'
import { isPlace } from '../location/isPlace'
import { findObjectsWithin } from '../map/objects/findObjects'
import { toPlaceRecord } from '../map/town/toPlaceRecord'
import type { Context, Subject } from '../subject'
import { type Club, getClubPermissions, getRole, topicOfClub } from './Club'
import { changeMutations } from './changes'
import { channelFields } from './channels'
import { createClubs } from './createClubs'
import { discordFields } from './discord'
import { canLookInto, canSeeClub, findVisibleClub, getClub } from './findClub'
import { countMembers, findMembers } from './findMembers'
import { membershipFields } from './membership'
import { moderationFields } from './moderation'
import { pictureOfClub } from './pictureOfClub'

const MAX_CLUBS = 30

/** The most people that a search returns. */
const MAX_FOUND = 50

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

/** The members, if the caller may know them. */
const listMembers = (club: Club, { data, caller }: Context): Person[] =>
  canLookInto(club, caller) ? findMembers(club, data) : []

const contains = (name: string, part: string | null | undefined) =>
  Boolean(part) && name.toLowerCase().includes(part!.toLowerCase())

export const clubs: Subject<Club[]> = {
  createData: createClubs,
  fields: {
    Query: {
      ...membershipFields.Query,
      ...channelFields.Query,
      club: (_source, { id }, context) => findVisibleClub(context, id),
      officialClubs: (_source, _args, { data }) => data.clubs.filter(({ isOfficial }) => isOfficial),
      officialClub: (_source, _args, { data }) => data.clubs.find(({ isOfficial }) => isOfficial) ?? null,
      clubsInLatLngBounds(_source, { input }, { data, caller }) {
        const bounds = { sw: readCorner(input.sw), ne: readCorner(input.ne) }
        return findObjectsWithin(data.mapObjects, getMiddle(bounds), ['CLUB'], true)
          .slice(0, MAX_CLUBS)
          .map(({ club }) => club as Club)
          .filter((club) => canSeeClub(club, caller))
      },
    },
    Mutation: {
      ...membershipFields.Mutation,
      ...moderationFields.Mutation,
      ...changeMutations,
      ...channelFields.Mutation,
      ...discordFields.Mutation,
      reportClub(_source, { input }, context) {
        const me = requireUser(context)
        return { success: getClub(context, input.clubId).creatorId !== me.id }
      },
    },
    User: { ...membershipFields.User, ...moderationFields.User },
    InviteeListEntry: membershipFields.InviteeListEntry,
    Club: {
      ...membershipFields.Club,
      ...moderationFields.Club,
      ...channelFields.Club,
      ...discordFields.Club,
      avatarUrl: (club: Club, _args, context) => pictureOfClub(club, context),
      visibility: ({ isPrivate }: Club) => (isPrivate ? 'private' : 'public'),
      creator: (club: Club, _args, { data, caller }) =>
        canLookInto(club, caller) ? findUser(data.accounts, club.creatorId) : null,
      amIAdmin: (club: Club, _args, { caller }) =>
        ['Owner', 'Admin'].includes(getRole(club, caller?.id ?? '') ?? ''),
      myPermissions: (club: Club, _args, { caller }) => getClubPermissions(club, caller?.id ?? ''),
      createdByCommunityAmbassador: ({ badgeGrants }: Club) => badgeGrants.length > 0,
      location: ({ place }: Club) => place && `[${place.lng}, ${place.lat}]`,
      mapObjectLocation: ({ place }: Club) => place && { latitude: place.lat, longitude: place.lng },
      place: ({ place, address }: Club) =>
        place && { ...toPlaceRecord(place), name: address, formattedAddress: address },
      topicId: topicOfClub,
      feedLastUpdatedAt({ id }: Club, _args, { data }) {
        const meetups = [...data.meetups.known.values()].filter(({ clubId }) => clubId === id)
        return meetups.length
          ? new Date(Math.max(...meetups.map(({ createdAt }) => createdAt))).toISOString()
          : null
      },
      activeMembers(club: Club, page, context) {
        const { memberIds } = club
        const active = listMembers(club, context).filter(({ id }) => memberIds.includes(id))
        return toUserConnection(active, page, memberIds.length)
      },
      members: (club: Club, page, context) =>
        toUserConnection(listMembers(club, context), page, countMembers(club)),
      memberSearch: (club: Club, { username, displayName }, context) =>
        listMembers(club, context)
          .filter(
            (member) => contains(member.username, username) || contains(member.displayName, displayName),
          )
          .slice(0, MAX_FOUND),
    },
    MapObject: {
      club: ({ club }: { club?: Club }, _args, { caller }) =>
        club && canSeeClub(club, caller) ? club : null,
    },
  },
}
