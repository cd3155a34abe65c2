import type { TextKey } from '@/core/i18n/TextKey'
import { Trans } from '@/core/i18n/Trans'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { TextLink } from '@/ui/links/TextLink'
import { UIText } from '@/ui/text/UIText'

interface Props {
  i18nKey: TextKey
  values?: Record<string, string | number>
  /** The address of the link in the text, which is tagged with LINK. One tagged with TOS leads to the terms. */
  href?: string
}

export const NoticeText = ({ i18nKey, values, href = EXTERNAL_LINKS.PLAYER_GUIDELINES_URL }: Props) => (
  <UIText variant="h4" weight="medium" color="dark">
    <Trans
      i18nKey={i18nKey}
      values={values}
      components={{
        LINK: <TextLink href={href} />,
        TOS: <TextLink href={EXTERNAL_LINKS.TERMS_OF_SERVICE_EMBEDDED_URL} />,
      }}
    />
  </UIText>
)
