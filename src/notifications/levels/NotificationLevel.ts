/** How much somebody wants to hear of a group or a channel. */
export const NotificationLevel = {
  ALL: 'all',
  MENTIONS: 'mentions',
  NONE: 'none',
  /** A channel follows its group then. A group itself counts as `MENTIONS`. */
  UNSET: 'unset',
} as const

export type NotificationLevel = (typeof NotificationLevel)[keyof typeof NotificationLevel]
