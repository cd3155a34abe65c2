import closeIcon from 'ionicons/svg/close.svg?raw'
import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './WebARScene.module.css'

const PERMISSIONS =
  'xr-spatial-tracking;camera;microphone;geolocation;gyroscope;accelerometer;magnetometer;fullscreen'

/** An attribute that some browsers for headsets need. React's types don't know it. */
const FOR_HEADSETS = { allowvr: 'yes' }

interface Props {
  src: string
  isOpen: boolean
  close: () => void
  onDidDismiss: () => void
}

/** A scene that somebody sees through their camera: a page of its own, over the whole screen. */
export default function WebARScene({ src, ...dialog }: Props) {
  const { t } = useTranslation()
  const [isLoading, setIsLoading] = useState(true)
  return (
    <UIDialogPane {...dialog} disableDefaultHeader respectSafeArea>
      <div className={styles.stage}>
        {isLoading && <UIDelayedSpinner />}
        <iframe
          {...FOR_HEADSETS}
          title={t('MAP_MARKER_AR_DROP')}
          src={src}
          allow={PERMISSIONS}
          allowFullScreen
          scrolling="no"
          className={styles.scene}
          onLoad={() => setIsLoading(false)}
        />
        <button type="button" aria-label={t('CLOSE')} className={styles.close} onClick={dialog.close}>
          <UIIcon icon={closeIcon} size={20} />
        </button>
      </div>
    </UIDialogPane>
  )
}
