/** What kind of conversation a channel is, as the backend names it. */
export const ChannelType = {
  /** A text channel of a club. */
  TEXT: 'text',
  DM_ONE_ONE: 'dm_one_one',
  DM_GROUP: 'dm_group',
} as const

export type ChannelType = (typeof ChannelType)[keyof typeof ChannelType]
