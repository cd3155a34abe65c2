/** What is wrong with a player id, if the person can do something about it. */
export const AccountSetupIdError = {
  ID_EXISTS: 'id_exists',
  INVALID: 'invalid',
} as const

export type AccountSetupIdError = (typeof AccountSetupIdError)[keyof typeof AccountSetupIdError]
