import { useTranslation } from '@/core/i18n/useTranslation'
import { FLARE_MAP_ICON_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import styles from './NearbyDrawerButton.module.css'

interface Props {
  isOpen: boolean
  onClick: () => void
}

/** Opens the list of what is nearby. */
export function NearbyDrawerButton({ isOpen, onClick }: Props) {
  const { t } = useTranslation()
  return (
    <button
      type="button"
      aria-label={t('NEARBY')}
      aria-expanded={isOpen}
      className={styles.button}
      onClick={onClick}
    >
      <UIImage src={{ ...FLARE_MAP_ICON_IMAGE, width: 30, height: 30 }} />
    </button>
  )
}
