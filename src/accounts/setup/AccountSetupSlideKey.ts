/** The steps of the set-up, in their order. The last one stands alone, where there is nothing to ask. */
export const AccountSetupSlideKey = {
  ORVENDA_ID: 'orvenda-id',
  ORVENDA_GAMES: 'orvenda-games',
  ORVENDA_FRIENDS: 'orvenda-friends',
  ORVENDA_NOTIFICATIONS: 'orvenda-notifications',
  EXIT_FLOW: 'exit-flow',
} as const

export type AccountSetupSlideKey = (typeof AccountSetupSlideKey)[keyof typeof AccountSetupSlideKey]
