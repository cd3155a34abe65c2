/** The slides of one's own page, beside those of the settings. */
export const UserPageSlideId = {
  FRIENDS: 'orvenda-friends',
  ADD_FRIENDS: 'add-friends',
} as const
