/** The login that one of the maker's games has left on the phone. */
export interface SharedLoginToken {
  AuthProviderId: string
  RawLoginTokenBase64: string
  /** An e-mail address or a name. */
  AccountName: string
  /** The short code of the game, in upper or lower case. */
  CreatedByAppKey: string
}

export interface SharedLoginValidation {
  validToken: boolean
  /** The id of the token's owner, or an empty string if they have none. */
  jolAccountId: string
  hasQuillmarAccount: boolean
}
