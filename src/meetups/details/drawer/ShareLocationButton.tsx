import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { GetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialog'
import { SharingArrow } from '@/ui/icons/SharingArrow'
import { UIText } from '@/ui/text/UIText'
import { useEventRenderer } from '../../actions/EventRendererContext'
import styles from './ShareLocationButton.module.css'

/** Opens the pane in which the host shares their live location with guests. That needs the phone app. */
export function ShareLocationButton({ isSharing }: { isSharing: boolean }) {
  const { t } = useTranslation()
  const { open } = useEventRenderer()
  const [isOfferOpen, setIsOfferOpen] = useState(false)
  return (
    <>
      <button
        type="button"
        className={styles.button}
        onClick={() => (isStandalone ? open('shareLocation') : setIsOfferOpen(true))}
      >
        <UIText variant="h4" weight="bold" textTransform="uppercase">
          {t(isSharing ? 'SHARING_LOCATION' : 'SHARE_LOCATION')}
        </UIText>
        <SharingArrow isSharing={isSharing} />
      </button>
      <GetQuillmarDialog
        isOpen={isOfferOpen}
        close={() => setIsOfferOpen(false)}
        renderCustomBody={() => (
          <UIText variant="subtitle1" color="dark">
            {t('SHARING_LOCATION_NEEDS_APP')}
          </UIText>
        )}
      />
    </>
  )
}
