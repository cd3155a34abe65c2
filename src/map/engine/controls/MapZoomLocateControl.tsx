import add from 'ionicons/svg/add.svg?raw'
import locate from 'ionicons/svg/locate.svg?raw'
import remove from 'ionicons/svg/remove.svg?raw'
import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpinner } from '@/ui/text/UISpinner'
import { useMapInstance } from '../MapInstanceContext'
import styles from './MapZoomLocateControl.module.css'
import { useFindDevice } from './useFindDevice'

const ICON_SIZE = 30
/** Near enough to see the streets around the device. */
const LOCATE_ZOOM = 16

interface Props {
  showZoomControls?: boolean
  /** Shows a spinner while the map's content loads. Meanwhile the locate button does nothing. */
  showLoadingSpinner?: boolean
}

/** A button that moves the map to the device and follows it, and zoom buttons for people who can't pinch. */
export function MapZoomLocateControl({ showZoomControls = true, showLoadingSpinner = false }: Props) {
  const { t } = useTranslation()
  const { map, camera, isLoadingGeoLocation, setAutoCentering } = useMapInstance()
  const findDevice = useFindDevice()
  if (!map) return null

  const showDevice = () => {
    if (showLoadingSpinner) return
    setAutoCentering(true)
    void findDevice()
    camera?.animateToZoomLevel(LOCATE_ZOOM)
  }
  const renderButton = (
    label: string,
    onClick: () => void,
    icon: ReactNode,
    testId?: string,
    isBusy?: boolean,
  ) => (
    <button
      type="button"
      aria-label={label}
      className={styles.button}
      onClick={onClick}
      data-test-id={testId}
      aria-busy={isBusy}
    >
      {icon}
    </button>
  )
  const zoomBy = (steps: number) => () => map.setZoom(map.getZoom() + steps)

  return (
    <div className={classNames(styles.block, !showZoomControls && styles.round)}>
      {showZoomControls && (
        <>
          {renderButton(t('ZOOM_IN'), zoomBy(1), <UIIcon icon={add} size={ICON_SIZE} color="dark" />)}
          {renderButton(t('ZOOM_OUT'), zoomBy(-1), <UIIcon icon={remove} size={ICON_SIZE} color="dark" />)}
        </>
      )}
      {renderButton(
        t('SHOW_MY_LOCATION'),
        showDevice,
        showLoadingSpinner ? (
          <UISpinner color="dark" />
        ) : (
          <UIIcon
            icon={locate}
            size={ICON_SIZE}
            color={isLoadingGeoLocation ? 'tertiary' : 'dark'}
            className={isLoadingGeoLocation ? styles.turning : undefined}
          />
        ),
        TestIds.LocateMeButtonId,
        showLoadingSpinner,
      )}
    </div>
  )
}
