import { useTranslation } from '@/core/i18n/useTranslation'
import { FLARE_MAP_ICON_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { useMapInstance } from '../../engine/MapInstanceContext'
import styles from './NearbyDrawerButton.module.css'

interface Props {
  isOpen: boolean
  onClick: () => void
}

/** Opens the list of what is nearby, and moves the map up so that the list doesn't cover its centre. */
export function NearbyDrawerButton({ isOpen, onClick }: Props) {
  const { t } = useTranslation()
  const { map, setAutoCentering } = useMapInstance()
  const open = () => {
    if (isOpen) return
    setAutoCentering(false)
    map?.panBy(0, window.innerHeight / 4)
    onClick()
  }
  return (
    <button
      type="button"
      aria-label={t('NEARBY')}
      aria-expanded={isOpen}
      className={styles.button}
      onClick={open}
    >
      <UIImage src={{ ...FLARE_MAP_ICON_IMAGE, width: 30, height: 30 }} />
    </button>
  )
}
