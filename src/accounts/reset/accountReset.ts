import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'

/** What a person is asked for, and whether they have lost it for breaking the rules. */
export const AccountResetProperty = {
  OrvendaId: 'orvendaId',
  OrvendaIdAbuse: 'orvendaIdAbuse',
  DisplayName: 'displayName',
  DisplayNameAbuse: 'displayNameAbuse',
} as const

export type AccountResetProperty = (typeof AccountResetProperty)[keyof typeof AccountResetProperty]

/** What moderation has decided about a person's names. */
export interface ResetData {
  readonly orvendaId?: {
    readonly isAbuse: boolean
    readonly isReset: boolean
    readonly hasAcknowledged: boolean
  } | null
  readonly displayName?: { readonly isAbuse: boolean; readonly isValid: boolean } | null
}

type MaybeResetData = ResetData | null | undefined

export const isAboutId = (property: AccountResetProperty): boolean =>
  property === AccountResetProperty.OrvendaId || property === AccountResetProperty.OrvendaIdAbuse

export const isAbusive = (property: AccountResetProperty): boolean =>
  property === AccountResetProperty.OrvendaIdAbuse || property === AccountResetProperty.DisplayNameAbuse

export const isDisplayNameValid = (reset: MaybeResetData): boolean => reset?.displayName?.isValid === true

export const getIdStep = (reset: MaybeResetData): AccountResetProperty =>
  reset?.orvendaId?.isAbuse ? AccountResetProperty.OrvendaIdAbuse : AccountResetProperty.OrvendaId

export const getNameStep = (reset: MaybeResetData): AccountResetProperty =>
  reset?.displayName?.isAbuse ? AccountResetProperty.DisplayNameAbuse : AccountResetProperty.DisplayName

export function getFirstStep(reset: MaybeResetData): AccountResetProperty {
  if (reset?.orvendaId?.isReset && !reset.orvendaId.hasAcknowledged) return getIdStep(reset)
  return isDisplayNameValid(reset) ? AccountResetProperty.OrvendaId : getNameStep(reset)
}

/** Errors that show below the field. All others have nothing to do with the typed text. */
const SHOWN_ERROR_CODES: readonly number[] = [
  GraphQLErrorCode.ORVENDA_ID_ERROR,
  GraphQLErrorCode.ORVENDA_ID_INVALID_1010,
  GraphQLErrorCode.ORVENDA_ID_UNAVAILABLE,
  GraphQLErrorCode.ORVENDA_ID_INVALID_1012,
  GraphQLErrorCode.ORVENDA_ID_INVALID_1013,
  GraphQLErrorCode.ORVENDA_ID_INAPPROPRIATE_1014,
  GraphQLErrorCode.ORVENDA_ID_INAPPROPRIATE_1023,
  GraphQLErrorCode.INVALID_USERNAME,
]

export const isShownError = (code: number): boolean => SHOWN_ERROR_CODES.includes(code)

/** Whether an error can be about the id when the id and the display name were sent together. */
export const canBeAboutId = (code: number): boolean =>
  isShownError(code) && code !== GraphQLErrorCode.ORVENDA_ID_ERROR

/** Whether an error is about offensive words, which may be in the id or in the display name. */
export const isAboutLanguage = (code: number): boolean =>
  code === GraphQLErrorCode.ORVENDA_ID_INAPPROPRIATE_1014 ||
  code === GraphQLErrorCode.ORVENDA_ID_INAPPROPRIATE_1023
