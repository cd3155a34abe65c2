import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'

const VIOLATIONS = {
  [GraphQLErrorCode.INAPPROPRIATE_NAME]: 'isInappropriateName',
  [GraphQLErrorCode.INAPPROPRIATE_DETAILS]: 'isInappropriateDetails',
  [GraphQLErrorCode.RESTRICTED_LOCATION]: 'isRestrictedLocation',
  [GraphQLErrorCode.INAPPROPRIATE_PHOTO]: 'isInappropriatePhoto',
  [GraphQLErrorCode.INAPPROPRIATE_ADDRESS]: 'isInappropriateAddress',
  [GraphQLErrorCode.LIVE_EVENT_GEOFENCE_VIOLATION]: 'isQuillmarLiveEventGeofenceViolation',
} as const

export type ContentViolation = (typeof VIOLATIONS)[keyof typeof VIOLATIONS]

/** What the backend has found wrong with a meetup's contents. Empty when it was refused for another reason. */
export function getContentViolations(error: unknown): ContentViolation[] {
  const { code, subCodes } = (error as Partial<GraphQLError> | undefined)?.extensions ?? {}
  if (code !== GraphQLErrorCode.EVENT_VALIDATION_FAILED) return []
  return (subCodes ?? []).flatMap((subCode) => VIOLATIONS[subCode as keyof typeof VIOLATIONS] ?? [])
}
