import type { Channel } from '../chat/chat'

export interface Club {
  id: string
  name: string
  game: string
  isPrivate: boolean
  /** The owner. */
  creatorId: string
  moderatorIds: string[]
  memberIds: string[]
  /** The number of further members, who come from the crowd. */
  otherMembers: number
  place?: { lat: number; lng: number }
  /** The game's makers run it. */
  isOfficial: boolean
  /** It is connected to a chat server. */
  hasDiscord: boolean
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

export const getRoles = ({ creatorId, moderatorIds }: Club, personId: string): string[] =>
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
  isOfficial: false,
  hasDiscord: false,
  badgeGrants: [],
  ...rest,
})

/** The lower the number, the higher the rank: 1 for the owner, 1000 for members without a role. */
export function getClubRank(club: Club, personId: string): number {
  const roles = getRoles(club, personId)
  if (roles.includes('Owner')) return 1
  return roles.length ? 3 : 1000
}

export const topicOfClub = ({ id }: Club): string => `club-${id}`

export const getTextChannels = (club: Club): Channel[] =>
  ['General', 'Meetups', 'Announcements'].map((name) => ({
    id: `${club.id}-${name.toLowerCase()}`,
    name,
    photoId: null,
    memberIds: club.memberIds,
    isReadOnly: name === 'Announcements',
    club,
  }))
