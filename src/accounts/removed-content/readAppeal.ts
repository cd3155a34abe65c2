import { isViolationReason, type ViolationReason } from '@/core/tables/violations'
import { AppealContentType } from './AppealContentType'

/** An appeal that moderation has decided. */
export interface Appeal {
  contentId: string
  contentType: AppealContentType
  isApproved: boolean
  /** Why the content stays removed. */
  reason: ViolationReason
}

interface Result {
  contentId: string
  contentType: string
  appealResult: string
  punishmentReason: string
}

const isAppealContentType = (type: string): type is AppealContentType =>
  Object.hasOwn(AppealContentType, type)

/** Undefined if there is nothing to tell, as for comments. */
export function readAppeal(result: Result): Appeal | undefined {
  const { contentId, contentType, appealResult, punishmentReason } = result
  if (!['SUCCESS', 'FAIL'].includes(appealResult) || !isAppealContentType(contentType)) return undefined
  return {
    contentId,
    contentType,
    isApproved: appealResult === 'SUCCESS',
    reason: isViolationReason(punishmentReason) ? punishmentReason : 'OTHER',
  }
}
