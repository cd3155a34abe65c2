import { useTranslation } from 'react-i18next'
import { UIPortal } from '@/ui/pages/UIPortal'
import { UIText } from '@/ui/text/UIText'
import { AC_HERO_INFO_PORTAL_ID } from './HERO_PORTAL_IDS'

interface Props {
  /** When the activities were last loaded, in milliseconds. The person may be elsewhere since. */
  lastLoadedAt: number
  numberOfActivities: number
  numberOfFriendsPlay: number
}

/** Where the person is and how much goes on there, in a line below the channel's name. */
export function ActivityCenterHeroInfo({ numberOfActivities }: Props) {
  const { t } = useTranslation()
  return (
    <UIPortal portalId={AC_HERO_INFO_PORTAL_ID}>
      <UIText variant="body2" weight="semiBold">
        {t('NUMBER_OF_ACTIVITIES', { count: numberOfActivities })}
      </UIText>
    </UIPortal>
  )
}
