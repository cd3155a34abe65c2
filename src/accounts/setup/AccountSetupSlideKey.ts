/** The steps of the set-up, in their order. `EXIT_FLOW` is the only one for people who have nothing to answer. */
export const AccountSetupSlideKey = {
  ORVENDA_ID: 'orvenda-id',
  ORVENDA_GAMES: 'orvenda-games',
  ORVENDA_FRIENDS: 'orvenda-friends',
  ORVENDA_NOTIFICATIONS: 'orvenda-notifications',
  EXIT_FLOW: 'exit-flow',
} as const

export type AccountSetupSlideKey = (typeof AccountSetupSlideKey)[keyof typeof AccountSetupSlideKey]
