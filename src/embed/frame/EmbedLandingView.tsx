import { useTranslation } from '@/core/i18n/useTranslation'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { KeptOutView } from './KeptOutView'

interface Props {
  /** Whether the player has a session, and will get in as soon as the backend can be reached. */
  isAwaitingNetwork: boolean
}

/** For a player without a session. Only the game can sign them in. */
export function EmbedLandingView({ isAwaitingNetwork }: Props) {
  const { t } = useTranslation()
  const missing = navigator.onLine ? 'APP_OUT_OF_REACH_EXPLANATION' : 'APP_OFFLINE_EXPLANATION'
  return (
    <KeptOutView text={isAwaitingNetwork ? t(missing) : undefined}>
      <UIText weight="bold" color="dark">
        {t('THE_FIRE_NEEDS_TO_BE_RELIT')}
      </UIText>
      <UISpacer h={12} />
    </KeptOutView>
  )
}
