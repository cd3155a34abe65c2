import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CorvantaErrorView } from './CorvantaErrorView'

/** For Grimhollow players without a session, and for addresses without a page. It leads back to the game. */
export default function CorvantaSorryPage() {
  const { t } = useTranslation()
  return (
    <CorvantaErrorView
      errorDescription={t('SORRY_SOMETHING_WENT_WRONG')}
      errorButtonText={t('OK')}
      onButtonClick={() => AppInterop.logout()}
    />
  )
}
