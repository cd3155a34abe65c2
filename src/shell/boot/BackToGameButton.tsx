import { AppInterop } from '@/core/host/AppInterop'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UISpacer } from '@/ui/text/UISpacer'

/** Inside a game, the way back there while the app can't show a page that has one. */
export function BackToGameButton() {
  const { t } = useTranslation()
  if (!isEmbedded) return null
  return (
    <>
      <UISpacer h={36} />
      <UIButton fill="outline" color="dark" onClick={() => AppInterop.logout()}>
        {t('BACK_TO_GAME')}
      </UIButton>
    </>
  )
}
