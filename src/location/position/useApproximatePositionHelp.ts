import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TimeMs } from '@/core/time/TimeMs'
import { useToast } from '@/ui/toasts/ToastContext'

/**
 * Returns a function for people who may be near enough after all. The text says how they can show that they are there.
 */
export function useApproximatePositionHelp(): (text: TextKey) => void {
  const { t } = useTranslation()
  const { showMessageToast } = useToast()
  return (text) =>
    showMessageToast({
      headerText: t('LOCATION_IS_APPROXIMATE'),
      messageText: t(text),
      duration: 8 * TimeMs.SECOND,
    })
}
