import { uniq } from 'es-toolkit'
import type { Channel } from '../chat/chat'

/** The roles that the owner can give to others. A person has at most one of them. */
export type GivenRole = 'Admin' | 'Chat Moderator'

export interface DiscordSettings {
  /** The channel in which the club's meetups are announced. Empty for none. */
  discordChannelId: string
  disableNewMeetupMessages: boolean
  disableNewsFeedMessages: boolean
  disableCreateDiscordEvents: boolean
  disableUpcomingMeetupMessages: boolean
}

export interface Club {
  id: string
  name: string
  /** The photo's path below "/images/". Undefined for a made-up one, null for none. */
  photoId: string | null | undefined
  /** The game's code. Empty for none. */
  game: string
  isPrivate: boolean
  /** The owner. Null if they have deleted their account. */
  creatorId: string | null
  roles: Map<string, GivenRole>
  memberIds: string[]
  /** The number of further members, who come from the crowd. */
  otherMembers: number
  bannedIds: string[]
  place?: { lat: number; lng: number }
  /** What its home base is called. */
  address: string
  /** Only those who manage the channels can make new ones. */
  disableChannelCreation: boolean
  onlyAllowAdminsToCreateEvents: boolean
  /** It has to be kept as it is, and only super admins see it. */
  hasLegalHold: boolean
  /** The game's makers run it. */
  isOfficial: boolean
  /** Null unless it is connected to a chat server. */
  discord: DiscordSettings | null
  badgeGrants: string[]
  /** In their order. */
  channels: Channel[]
}

const CHAT_PERMISSIONS = ['MODERATE_CHAT', 'ELEVATED_CHAT']

const ADMIN_PERMISSIONS = [
  'MANAGE_CLUB',
  'MANAGE_ROLES',
  'MANAGE_BANS',
  'MANAGE_CHANNELS',
  'MANAGE_EVENTS',
  ...CHAT_PERMISSIONS,
]

const PERMISSIONS = {
  Owner: ['TRANSFER_OWNERSHIP', ...ADMIN_PERMISSIONS],
  Admin: ADMIN_PERMISSIONS,
  'Chat Moderator': CHAT_PERMISSIONS,
}

/** All roles, the highest one first. */
export const ROLE_NAMES = ['Owner', 'Admin', 'Chat Moderator'] as const

export const getRole = ({ creatorId, roles }: Club, personId: string): (typeof ROLE_NAMES)[number] | null =>
  creatorId === personId ? 'Owner' : (roles.get(personId) ?? null)

export function getClubPermissions(club: Club, personId: string): string[] {
  const role = getRole(club, personId)
  return role ? PERMISSIONS[role] : []
}

/** The lower the number, the higher the rank: 1 for the owner, 1000 for members without a role. */
export function getClubRank(club: Club, personId: string): number {
  const role = getRole(club, personId)
  return role ? ROLE_NAMES.indexOf(role) + 1 : 1000
}

export const topicOfClub = ({ id }: Pick<Club, 'id'>): string => `club-${id}`

export const createTextChannel = (club: Club, id: string, name: string, isReadOnly = false): Channel => ({
  id,
  name,
  photoId: null,
  get memberIds() {
    return club.memberIds
  },
  isReadOnly,
  club,
})

export const createClub = (
  name: string,
  otherMembers: number,
  { id = name.toLowerCase().replaceAll(' ', '-'), memberIds = ['ada', 'bruno'], ...rest }: Partial<Club> = {},
): Club => {
  const club: Club = {
    id,
    name,
    photoId: undefined,
    game: 'MRL',
    isPrivate: false,
    creatorId: 'maya-berg',
    roles: new Map(),
    memberIds,
    otherMembers,
    bannedIds: [],
    address: '',
    disableChannelCreation: true,
    onlyAllowAdminsToCreateEvents: true,
    hasLegalHold: false,
    isOfficial: false,
    discord: null,
    badgeGrants: [],
    channels: [],
    ...rest,
  }
  const { creatorId, roles } = club
  club.memberIds = uniq([...memberIds, ...(creatorId ? [creatorId] : []), ...roles.keys()])
  club.channels = ['General', 'Raids', 'Announcements'].map((channel) =>
    createTextChannel(club, `${id}-${channel.toLowerCase()}`, channel, channel === 'Announcements'),
  )
  return club
}
