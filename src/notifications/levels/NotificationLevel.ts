/** Which messages in a group or a channel somebody wants to be notified of. */
export const NotificationLevel = {
  ALL: 'all',
  MENTIONS: 'mentions',
  NONE: 'none',
  /** A channel without a level uses its group's. A group without one counts as `MENTIONS`. */
  UNSET: 'unset',
} as const

export type NotificationLevel = (typeof NotificationLevel)[keyof typeof NotificationLevel]
