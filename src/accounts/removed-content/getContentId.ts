import type { ContentViolationRenderer_contentViolation$data } from '@/__generated__/ContentViolationRenderer_contentViolation.graphql'
import { ViolationObjectType } from '@/core/tables/violations'

type Violation = Omit<ContentViolationRenderer_contentViolation$data, ' $fragmentSpreads' | ' $fragmentType'>

/** The id of the removed content. Empty when the backend no longer has that content. */
export function getContentId(violation: Violation): string {
  const ids: Record<string, string | undefined> = {
    [ViolationObjectType.CLUB]: violation.club?.id,
    [ViolationObjectType.CHANNEL]: violation.channel?.id,
    [ViolationObjectType.EVENT]: violation.event?.id,
    [ViolationObjectType.POST]: violation.post?.id,
    [ViolationObjectType.TEXTMESSAGE]: violation.chatV2Message?.messageId,
    [ViolationObjectType.COMMENT]: violation.comment?.id,
  }
  return ids[violation.contentViolationObjectType] ?? ''
}
