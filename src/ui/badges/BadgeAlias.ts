/** The role that a person's badge stands for, as the backend names it. */
export const BadgeAlias = {
  MRL_COMMUNITY_AMBASSADOR: 'MRL_COMMUNITY_AMBASSADOR',
  COMMUNITY_LEADER: 'COMMUNITY_LEADER',
  PLAY_MORLET: 'PLAY_MORLET',
  GRIMH_COMMUNITY_AMBASSADOR: 'GRIMH_COMMUNITY_AMBASSADOR',
} as const

export type BadgeAlias = keyof typeof BadgeAlias
