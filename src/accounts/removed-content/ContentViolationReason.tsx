import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { VIOLATION_REASON_TRANSLATION_KEYS } from '@/core/tables/violations'
import { UISpacer } from '@/ui/text/UISpacer'
import { NoticeText } from '../moderation/NoticeText'
import { ReasonList } from '../moderation/ReasonList'

/** Says which rule the content has broken. Some rules have a longer text of their own. */
export function ContentViolationReason({ reason }: { reason: string }) {
  const longText = VIOLATION_REASON_TRANSLATION_KEYS[reason]?.translationKeyLong
  if (longText) return <NoticeText i18nKey={longText} href={EXTERNAL_LINKS.MENTAL_HEALTH_RESOURCES_URL} />
  return (
    <>
      <NoticeText i18nKey="CONTENT_VIOLATION_INTRO" />
      <UISpacer h={10} />
      <ReasonList reasons={[reason]} />
    </>
  )
}
