import { Navigate } from 'react-router'
import { getSharedImage } from '@/core/device/sharedImage'
import { useTranslation } from '@/core/i18n/useTranslation'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { useRouter } from '@/core/navigation/useRouter'
import { UIImage } from '@/ui/images/UIImage'
import { UIPane } from '@/ui/pages/UIPane'
import styles from './MediaSharePage.module.css'

/** Shows the picture that another app has shared into this one. It is only in memory, so a reload loses it. */
export default function MediaSharePage() {
  const { t } = useTranslation()
  // A second shared picture navigates here again. The new location key makes this page read and draw it.
  const { key } = useRouter().location
  const image = getSharedImage()
  if (!image) return <Navigate to="/" replace />
  return (
    <UIPane
      title={t('SHARE')}
      onClickBack={simulateIonBackEvent}
      respectSafeArea
      scrollable={false}
      contentClassName={styles.content}
    >
      <UIImage key={key} src={image} className={styles.picture} />
    </UIPane>
  )
}
