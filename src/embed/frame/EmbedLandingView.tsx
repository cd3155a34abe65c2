import { useTranslation } from '@/core/i18n/useTranslation'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { KeptOutView } from './KeptOutView'

/** For a player without a session. Only the game can sign them in. */
export const EmbedLandingView = () => (
  <KeptOutView>
    <UIText weight="bold" color="dark">
      {useTranslation().t('THE_FIRE_NEEDS_TO_BE_RELIT')}
    </UIText>
    <UISpacer h={12} />
  </KeptOutView>
)
