import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MRL_MAP_PREVIEW_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { Greeting } from './Greeting'
import styles from './MRLEmbedWelcomeInterstitial.module.css'

/** Shown at each visit until the player accepts. "Not now" leads back to the game. */
export function MRLEmbedWelcomeInterstitial({ close }: { close: () => void }) {
  const { t } = useTranslation()
  return (
    <Greeting
      description={t('CHECK_OUT_GYMS_RAIDS_ON_ACTIVITY_MAP')}
      renderBodyContent={() => <UIImage src={MRL_MAP_PREVIEW_IMAGE} className={styles.picture} />}
      confirmBtnText={t('CHECK_OUT_QUILLMAR')}
      onConfirm={close}
      onCancel={() => AppInterop.logout()}
    />
  )
}
