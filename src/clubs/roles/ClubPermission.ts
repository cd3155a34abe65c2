/** What the backend lets a person do in a club: the names in its `myPermissions`. */
export const ClubPermission = {
  MANAGE_BANS: 'MANAGE_BANS',
  MODERATE_CHAT: 'MODERATE_CHAT',
  MANAGE_EVENTS: 'MANAGE_EVENTS',
  MANAGE_CHANNELS: 'MANAGE_CHANNELS',
  MANAGE_ROLES: 'MANAGE_ROLES',
  ELEVATED_CHAT: 'ELEVATED_CHAT',
  MANAGE_CLUB: 'MANAGE_CLUB',
  TRANSFER_OWNERSHIP: 'TRANSFER_OWNERSHIP',
} as const

export type ClubPermission = keyof typeof ClubPermission

/** `permissions` is the club's `myPermissions`. */
export const hasClubPermission = (
  permissions: readonly string[] | null | undefined,
  permission: ClubPermission,
): boolean => permissions?.includes(permission) ?? false
