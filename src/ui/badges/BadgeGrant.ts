/** The programme under which a meetup or a club is run, as the backend names it. */
export const BadgeGrant = {
  MARKED_CA_EVENT: 'MARKED_CA_EVENT',
  MARKED_CA_CLUB: 'MARKED_CA_CLUB',
  MARKED_CL_EVENT: 'MARKED_CL_EVENT',
  MARKED_CL_CLUB: 'MARKED_CL_CLUB',
  MARKED_PLAY_MORLET_EVENT: 'MARKED_PLAY_MORLET_EVENT',
  MARKED_PLAY_MORLET_CLUB: 'MARKED_PLAY_MORLET_CLUB',
  MARKED_GRIMH_CA_EVENT: 'MARKED_GRIMH_CA_EVENT',
  MARKED_GRIMH_CA_CLUB: 'MARKED_GRIMH_CA_CLUB',
} as const

export type BadgeGrant = keyof typeof BadgeGrant
