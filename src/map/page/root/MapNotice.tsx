import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIText } from '@/ui/text/UIText'
import { useFindDevice } from '../../engine/controls/useFindDevice'
import { useMapEvent, useMapPage } from '../../MapPageContext'
import styles from './MapNotice.module.css'
import { ReloadOnMapIdle } from './ReloadOnMapIdle'

/** Says that the map's objects or the device's position could not be loaded, and has a button to retry. */
export function MapNotice() {
  const { t } = useTranslation()
  const { opensAtDevice } = useMapPage()
  const findDevice = useFindDevice()
  const position = useCurrentPosition()
  const [reload, setReload] = useState<() => void>()
  const [isElsewhere, setIsElsewhere] = useState(!opensAtDevice)
  useMapEvent('failure', (reload) => setReload(() => reload))
  // Once the person has moved the map elsewhere, the device's position no longer matters.
  useMapEvent('drag', () => setIsElsewhere(true))

  const renderNotice = (message: string, retry: () => void) => (
    <>
      <UIText variant="bodyMd" color="dark">
        {message}
      </UIText>
      <UIButton fill="clear" size="small" onClick={retry}>
        {t('RETRY')}
      </UIButton>
    </>
  )
  return (
    <div role="status" className={styles.notice}>
      <ReloadOnMapIdle reload={reload} />
      {reload && renderNotice(t(navigator.onLine ? 'MAP_OBJECTS_LOAD_ERROR' : 'OFFLINE'), reload)}
      {!reload && !position && !isElsewhere && renderNotice(t('LOCATION_NOT_FOUND'), findDevice)}
    </div>
  )
}
