/** Who may comment on a meetup. */
export const CommentsPermission = {
  ORGANIZERS_ONLY: 'ORGANIZERS_ONLY',
  ALL_INVITED: 'ALL_INVITED',
  NO_ONE: 'NO_ONE',
} as const

export type CommentsPermission = keyof typeof CommentsPermission
