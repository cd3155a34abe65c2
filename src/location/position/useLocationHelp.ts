import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { TimeMs } from '@/core/time/TimeMs'
import { useToast } from '@/ui/toasts/ToastContext'

const HOW_TO_ALLOW = isStandalone
  ? 'ALLOW_LOCATION_IN_PHONE_SETTINGS'
  : isEmbedded
    ? 'ALLOW_LOCATION_TO_GAME'
    : 'ALLOW_LOCATION_IN_BROWSER'

/** Returns a function that tells people who have denied access to their location how to allow it. */
export function useLocationHelp(): () => void {
  const { t } = useTranslation()
  const { showMessageToast } = useToast()
  return () =>
    showMessageToast({
      headerText: t('LOCATION_NOT_ALLOWED'),
      messageText: t(HOW_TO_ALLOW),
      duration: 8 * TimeMs.SECOND,
    })
}
