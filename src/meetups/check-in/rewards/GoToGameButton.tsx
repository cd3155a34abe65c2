import { AppInterop } from '@/core/host/AppInterop'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MRL_DEEPLINK_BASE_URL } from '@/core/navigation/deep-links/MRL_DEEPLINK_BASE_URL'
import { UIButton, type UIButtonProps } from '@/ui/buttons/UIButton'

interface Props extends Pick<UIButtonProps, 'color' | 'expand' | 'discoverySize' | 'className'> {
  text?: TextKey
  /** Called when the game opens outside the app, but not inside the game. */
  onOpenGame?: () => void
}

/** Opens Morletta. Inside the game, it closes the app instead. */
export function GoToGameButton({ text = 'GO_TO_GAME', onOpenGame, ...buttonProps }: Props) {
  const { t } = useTranslation()
  const action = isEmbeddedInMrl
    ? { onClick: () => void AppInterop.logout() }
    : { href: MRL_DEEPLINK_BASE_URL, target: '_blank', rel: 'noopener noreferrer', onClick: onOpenGame }
  return (
    <UIButton {...buttonProps} {...action}>
      {t(text)}
    </UIButton>
  )
}
