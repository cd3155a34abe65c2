import { useTranslation } from '@/core/i18n/useTranslation'
import { FLARE_LOOKING_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './PublicMeetupLoadError.module.css'

export const PublicMeetupLoadError = () => (
  <div className={styles.error} role="alert">
    <UIImage src={FLARE_LOOKING_IMAGE} className={styles.picture} />
    <UIText variant="h3" weight="semiBold" color="dark">
      {useTranslation().t(navigator.onLine ? 'SORRY_COULD_NOT_LOAD_MEETUP' : 'OFFLINE')}
    </UIText>
  </div>
)
