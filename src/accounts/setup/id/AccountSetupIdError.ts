/** What is wrong with a player id, as far as the person can mend it. */
export const AccountSetupIdError = {
  ID_EXISTS: 'id_exists',
  INVALID: 'invalid',
} as const

export type AccountSetupIdError = (typeof AccountSetupIdError)[keyof typeof AccountSetupIdError]
