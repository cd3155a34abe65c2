import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import type { TextKey } from '@/core/i18n/TextKey'

const REFUSALS: { readonly [code: number]: TextKey } = {
  [GraphQLErrorCode.MAX_DM_USERS]: 'MAX_DM_USERS_ERR',
  [GraphQLErrorCode.NOT_ACCEPTING_MESSAGE_REQUESTS]: 'SOMEBODY_NOT_ACCEPTING_MESSAGE_REQUESTS',
  [GraphQLErrorCode.INVALID_GROUP_NAME]: 'ERROR_INVALID_GROUP_NAME',
  [GraphQLErrorCode.INAPPROPRIATE_CONTENT]: 'ERROR_INAPPROPRIATE_CONTENT',
  [GraphQLErrorCode.INAPPROPRIATE_CONTENT_NAME]: 'ERROR_INAPPROPRIATE_CONTENT',
  [GraphQLErrorCode.INAPPROPRIATE_PHOTO]: 'ERROR_INAPPROPRIATE_CONTENT',
}

/** Says why people could not begin or change a group conversation. */
export const getGroupRefusal = (error: unknown): TextKey =>
  REFUSALS[getErrorCode(error) ?? 0] ?? 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'
