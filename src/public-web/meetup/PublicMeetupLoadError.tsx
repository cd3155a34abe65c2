import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { FLARE_LOOKING_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './PublicMeetupLoadError.module.css'

export function PublicMeetupLoadError() {
  const { t } = useTranslation()
  // When the network is back, the next attempt starts, and the meetup replaces this message.
  const [isOffline] = useState(() => !navigator.onLine)
  return (
    <div className={styles.error} role="alert">
      <UIImage src={FLARE_LOOKING_IMAGE} className={styles.picture} />
      <UIText variant="h3" weight="semiBold" color="dark">
        {t(isOffline ? 'OFFLINE' : 'SORRY_COULD_NOT_LOAD_MEETUP')}
      </UIText>
    </div>
  )
}
