/** The roles that the backend knows, highest first. A person without any is a plain member. */
export const ClubRoleName = {
  OWNER: 'Owner',
  ADMIN: 'Admin',
  CHAT_MODERATOR: 'Chat Moderator',
} as const

export type ClubRoleName = (typeof ClubRoleName)[keyof typeof ClubRoleName]

/** The backend's `clubRoles` of a person. */
export type ClubRoles = readonly { readonly name: string }[] | null | undefined

export const getHighestClubRole = (roles: ClubRoles): ClubRoleName | 'Member' =>
  Object.values(ClubRoleName).find((role) => roles?.some(({ name }) => name === role)) ?? 'Member'

const COLORS = {
  [ClubRoleName.OWNER]: 'var(--text-club-owner)',
  [ClubRoleName.ADMIN]: 'var(--text-club-admin)',
  [ClubRoleName.CHAT_MODERATOR]: 'var(--text-club-moderator)',
  Member: undefined,
}

/** The CSS colour of a person's name. Undefined for a plain member, whose name keeps the text's colour. */
export const getClubRoleColor = (roles: ClubRoles): string | undefined => COLORS[getHighestClubRole(roles)]

const hasRole = (member: { readonly clubRoles?: ClubRoles }, role: ClubRoleName): boolean =>
  member.clubRoles?.some(({ name }) => name === role) ?? false

export const isClubAdmin = (member: { readonly clubRoles?: ClubRoles }): boolean =>
  hasRole(member, ClubRoleName.ADMIN)

export const isClubChatModerator = (member: { readonly clubRoles?: ClubRoles }): boolean =>
  hasRole(member, ClubRoleName.CHAT_MODERATOR)

interface Ranked {
  readonly isSuperAdmin?: boolean
  /** The lower the number, the higher the rank. */
  readonly clubRank: number | null | undefined
}

/** The rank of members who come without one, or with 0. */
const LOWEST_RANK = 1000

/** People who may act on others can only do so on those of a lower rank. */
export const outranksInClub = (viewer: Ranked, target: Ranked): boolean =>
  viewer.isSuperAdmin === true || (viewer.clubRank || LOWEST_RANK) < (target.clubRank || LOWEST_RANK)
