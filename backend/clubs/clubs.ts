import { findUser } from '../accounts/accounts'
import type { Person } from '../accounts/people'
import { signedIn } from '../accounts/signedIn'
import { toUserConnection } from '../accounts/toUserConnection'
import { Refusal } from '../graphql/Refusal'
import { toConnection } from '../graphql/toConnection'
import { pictureUrl } from '../images/images'
import type { Subject } from '../subject'

export interface Club {
  id: string
  name: string
  game: string
  isPrivate: boolean
  /** The owner. */
  creatorId: string
  moderatorIds: string[]
  memberIds: string[]
  /** Of people who are not made up one by one. */
  otherMembers: number
  place?: { lat: number; lng: number }
  badgeGrants: string[]
}

/** What an owner may do. A chat moderator may do the last two. */
const PERMISSIONS = [
  'TRANSFER_OWNERSHIP',
  'MANAGE_CLUB',
  'MANAGE_ROLES',
  'MANAGE_BANS',
  'MANAGE_CHANNELS',
  'MANAGE_EVENTS',
  'MODERATE_CHAT',
  'ELEVATED_CHAT',
]

const getRoles = ({ creatorId, moderatorIds }: Club, personId: string): string[] =>
  [creatorId === personId && 'Owner', moderatorIds.includes(personId) && 'Chat Moderator'].filter(
    (role) => role !== false,
  )

export function getClubPermissions(club: Club, personId: string): string[] {
  const roles = getRoles(club, personId)
  if (roles.includes('Owner')) return PERMISSIONS
  return roles.includes('Chat Moderator') ? PERMISSIONS.slice(-2) : []
}

export const createClub = (
  name: string,
  otherMembers: number,
  { id = name.toLowerCase().replaceAll(' ', '-'), ...rest }: Partial<Club> = {},
): Club => ({
  id,
  name,
  game: 'MRL',
  isPrivate: false,
  creatorId: 'maya-berg',
  moderatorIds: [],
  memberIds: ['ada', 'bruno'],
  otherMembers,
  badgeGrants: [],
  ...rest,
})

/** The text channels of a club, as conversations. */
export const getChannels = (club: Club) =>
  ['General', 'Meetups', 'Announcements'].map((name) => ({
    id: `${club.id}-${name.toLowerCase()}`,
    name,
    photoId: null,
    type: 'text',
    isReadOnly: name === 'Announcements',
    club,
  }))

export const clubs: Subject<Club[]> = {
  createData: () => [
    createClub('Riverside Raiders', 212, { creatorId: 'ada' }),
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
    createClub('Lantern Society', 63, { memberIds: ['bruno', 'farid'], creatorId: 'bruno' }),
  ],
  fields: {
    Query: {
      club: (_source, { id }, { data }) => data.clubs.find((club) => club.id === id),
    },
    Mutation: {
      joinClub(_source, { input }, context) {
        const me = signedIn(context)
        const club = context.data.clubs.find(({ id }) => id === input.clubId)
        if (!club) throw new Refusal('There is no such club')
        if (club.isPrivate)
          throw new Refusal('This group is only for those who are invited', { display: true })
        if (!club.memberIds.includes(me.id)) club.memberIds.push(me.id)
        return { me, club }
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
        const club = data.clubs.find((club) => club.id === clubId)
        return club ? getRoles(club, id).map((name) => ({ id: `${club.id}-${name}`, name })) : []
      },
    },
    Club: {
      avatarUrl: ({ id }: Club, _args, context) => pictureUrl(context, `places/${id}`),
      visibility: ({ isPrivate }: Club) => (isPrivate ? 'private' : 'public'),
      creator: ({ creatorId }: Club, _args, { data }) => findUser(data.accounts, creatorId),
      amIMember: ({ memberIds }: Club, _args, { caller }) => memberIds.includes(caller?.id ?? ''),
      myPermissions: (club: Club, _args, { caller }) => getClubPermissions(club, caller?.id ?? ''),
      createdByCommunityAmbassador: ({ badgeGrants }: Club) => badgeGrants.includes('MARKED_CA_CLUB'),
      location: ({ place }: Club) => place && `[${place.lng}, ${place.lat}]`,
      mapObjectLocation: ({ place }: Club) => place && { latitude: place.lat, longitude: place.lng },
      members: ({ memberIds, otherMembers }: Club, page, { data }) => {
        const members = memberIds.flatMap((id) => findUser(data.accounts, id) ?? [])
        const others = data.accounts.crowd.slice(0, otherMembers)
        return toUserConnection([...members, ...others], page, memberIds.length + otherMembers)
      },
      channels: (club: Club, { first, after }) => {
        const channels = getChannels(club)
        return toConnection(channels, { first: first ?? channels.length, after })
      },
    },
  },
}
