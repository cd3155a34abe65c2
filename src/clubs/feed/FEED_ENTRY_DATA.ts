/** Says, for analytics, that a meetup was opened from its group. */
export const FEED_ENTRY_DATA = { entryPoint: 'Group' }
