import search from 'ionicons/svg/search.svg?raw'
import { useState } from 'react'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIFadeTransition } from '@/ui/motion/UIFadeTransition'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { useMapEvent, useMapPage } from '../../MapPageContext'
import styles from './ZoomInToSeeMorePill.module.css'

/** A button to zoom in, shown while the map is zoomed out so far that it requests few objects or none. */
export function ZoomInToSeeMorePill() {
  const { t } = useTranslation()
  const { getMapPageSetting } = useClientSettings()
  const { camera } = useMapInstance()
  const { selectedMapObjectId, getViewport } = useMapPage()
  const [zoom, setZoom] = useState(() => getViewport()?.zoomLevel)
  const [isLoading, setIsLoading] = useState(true)
  useMapEvent('idle', () => setZoom(getViewport()?.zoomLevel))
  useMapEvent('loading', setIsLoading)
  const wanted = getMapPageSetting('mapMinZoomLvlClusterableMapObjects') ?? 0
  const isFar = zoom !== undefined && zoom < wanted
  return (
    <UIFadeTransition type="fade-in-out" show={isFar && !isLoading && !selectedMapObjectId}>
      <button type="button" className={styles.pill} onClick={() => camera?.animateToZoomLevel(wanted)}>
        <UIIcon icon={search} size={18} />
        <UIText weight="bold" color="dark">
          {t('ZOOM_IN_TO_SEE_MORE')}
        </UIText>
      </button>
    </UIFadeTransition>
  )
}
