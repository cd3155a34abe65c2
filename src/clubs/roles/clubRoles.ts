/** The roles that the backend knows, highest first. Who has none is a member. */
export const ClubRoleName = {
  OWNER: 'Owner',
  ADMIN: 'Admin',
  CHAT_MODERATOR: 'Chat Moderator',
} as const

export type ClubRoleName = (typeof ClubRoleName)[keyof typeof ClubRoleName]

/** As `clubRoles` of a person gives them. */
export type ClubRoles = readonly { readonly name: string }[] | null | undefined

export const getHighestClubRole = (roles: ClubRoles): ClubRoleName | 'Member' =>
  Object.values(ClubRoleName).find((role) => roles?.some(({ name }) => name === role)) ?? 'Member'

const COLORS = {
  [ClubRoleName.OWNER]: 'var(--text-club-owner)',
  [ClubRoleName.ADMIN]: 'var(--text-club-admin)',
  [ClubRoleName.CHAT_MODERATOR]: 'var(--text-club-moderator)',
  Member: undefined,
}

/** The colour of a person's name, for CSS. That of a member is the text's own. */
export const getClubRoleColor = (roles: ClubRoles): string | undefined => COLORS[getHighestClubRole(roles)]
