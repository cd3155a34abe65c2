import { useTranslation } from '@/core/i18n/useTranslation'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { LinkingCard } from './LinkingCard'

/** Says that nothing was linked, whether because of a failure or because the person declined. */
export function OAuthLinkErrorView() {
  const { t } = useTranslation()
  return (
    <LinkingCard>
      <h1>
        <UIText variant="h2" weight="bold" color="dark">
          {t('FAILED_TO_LINK_ACCOUNTS')}
        </UIText>
      </h1>
      <UISpacer h={12} />
      <UIText color="dark">{t('CLOSE_THIS_PAGE_AND_TRY_AGAIN')}</UIText>
    </LinkingCard>
  )
}
