/** The slides of the person's own page, apart from those of the settings. */
export const UserPageSlideId = {
  FRIENDS: 'orvenda-friends',
  ADD_FRIENDS: 'add-friends',
} as const
