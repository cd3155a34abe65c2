import { useTranslation } from '@/core/i18n/useTranslation'
import { ScreenReaderText } from '../text/ScreenReaderText'

/**
 * For a dialog in which no other button only closes it. An iPhone has no back button, and people who use its screen
 * reader can't tap beside the dialog.
 */
export function HiddenCloseButton({ close }: { close: () => void }) {
  const { t } = useTranslation()
  return (
    <ScreenReaderText>
      <button type="button" tabIndex={-1} aria-label={t('CLOSE')} onClick={() => close()} />
    </ScreenReaderText>
  )
}
