import compassOutline from 'ionicons/svg/compass-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { LinkingCard } from './LinkingCard'

export function OAuthPageNotAvailable() {
  const { t } = useTranslation()
  return (
    <LinkingCard>
      <UIIcon icon={compassOutline} size={40} color="dark" />
      <UISpacer h={16} />
      <h1>
        <UIText variant="h3" weight="bold" color="dark">
          {t('OOPS_THIS_PAGE_ISNT_AVAILABLE')}
        </UIText>
      </h1>
    </LinkingCard>
  )
}
