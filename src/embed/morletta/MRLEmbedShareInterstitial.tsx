import { useTranslation } from '@/core/i18n/useTranslation'
import { buildAppOpenDeepLink } from '@/core/navigation/deep-links/buildAppOpenDeepLink'
import { Greeting } from './Greeting'

/** Offers the phone app, in which players can share things from the game. */
export function MRLEmbedShareInterstitial({ close }: { close: () => void }) {
  const { t } = useTranslation()
  return (
    <Greeting
      description={t('SEE_WHAT_OTHERS_ARE_POSTING')}
      confirmBtnText={t('OPEN_QUILLMAR')}
      confirmBtnHref={buildAppOpenDeepLink()}
      onCancel={close}
    />
  )
}
