/** The programme that gave a person a badge, as the backend names it. */
export const UserBadgeType = {
  /** Of leaders, too. */
  MRL_COMMUNITY_AMBASSADOR: 'MRL_COMMUNITY_AMBASSADOR',
  ORVENDA: 'ORVENDA',
  GRIMH_COMMUNITY_AMBASSADOR: 'GRIMH_COMMUNITY_AMBASSADOR',
} as const

export type UserBadgeType = keyof typeof UserBadgeType
