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
