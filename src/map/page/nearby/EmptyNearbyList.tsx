import type { ReactNode } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { FLARE_HI_IMAGE, FLARE_LOOKING_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureNote } from '@/ui/pages/PictureNote'
import { useMapInstance } from '../../engine/MapInstanceContext'
import styles from './EmptyNearbyList.module.css'

/** Below this zoom, the map shows only a part of what is there. */
const SEEING_ZOOM = 10

interface Props {
  textKey: TextKey
  /** No filter is set, so the list may only be empty because the map is zoomed out. */
  canZoomIn?: boolean
  isHappy?: boolean
  /** What else people can do, once the map is zoomed in far enough. */
  children?: ReactNode
}

/** Shown instead of an empty list. */
export function EmptyNearbyList({ textKey, canZoomIn, isHappy, children }: Props) {
  const { t } = useTranslation()
  const { map, camera } = useMapInstance()
  const picture = isHappy ? FLARE_HI_IMAGE : FLARE_LOOKING_IMAGE
  return (
    <div className={styles.nothing}>
      <PictureNote picture={<UIImage src={{ ...picture, width: 120, height: 120 }} />}>
        {t(textKey)}
      </PictureNote>
      {canZoomIn && map && map.getZoom() < SEEING_ZOOM ? (
        <UIButton fill="outline" onClick={() => camera?.animateToZoomLevel(SEEING_ZOOM)}>
          {t('ZOOM_IN_TO_SEE_MORE')}
        </UIButton>
      ) : (
        children
      )}
    </div>
  )
}
