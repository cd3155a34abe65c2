import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'

const VALIDATIONS = [GraphQLErrorCode.EVENT_VALIDATION_FAILED, GraphQLErrorCode.CLUB_VALIDATION_FAILED]

const VIOLATIONS = {
  [GraphQLErrorCode.INAPPROPRIATE_NAME]: 'isInappropriateName',
  [GraphQLErrorCode.INAPPROPRIATE_DETAILS]: 'isInappropriateDetails',
  [GraphQLErrorCode.RESTRICTED_LOCATION]: 'isRestrictedLocation',
  [GraphQLErrorCode.INAPPROPRIATE_PHOTO]: 'isInappropriatePhoto',
  [GraphQLErrorCode.INAPPROPRIATE_ADDRESS]: 'isInappropriateAddress',
  [GraphQLErrorCode.LIVE_EVENT_GEOFENCE_VIOLATION]: 'isQuillmarLiveEventGeofenceViolation',
} as const

export type ContentViolation = (typeof VIOLATIONS)[keyof typeof VIOLATIONS]

/** What the backend has found wrong with a meetup's or group's contents. Empty if it was refused for another reason. */
export function getContentViolations(error: unknown): ContentViolation[] {
  const { code, subCodes } = (error as Partial<GraphQLError> | undefined)?.extensions ?? {}
  if (!VALIDATIONS.some((validation) => validation === code)) return []
  return (subCodes ?? []).flatMap((subCode) => VIOLATIONS[subCode as keyof typeof VIOLATIONS] ?? [])
}
