import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'

export function EmbedPageNotAvailable() {
  const { t } = useTranslation()
  return <UIButton onClick={() => AppInterop.logout()}>{t('BACK_TO_GAME')}</UIButton>
}
