import { useTranslation } from '@/core/i18n/useTranslation'
import { MapRoundButton } from '@/ui/actions/MapRoundButton'
import { FLARE_MAP_ICON_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'

interface Props {
  isOpen: boolean
  onClick: () => void
}

/** Opens the list of what is nearby. */
export function NearbyDrawerButton({ isOpen, onClick }: Props) {
  const { t } = useTranslation()
  return (
    <MapRoundButton aria-label={t('NEARBY')} aria-expanded={isOpen} onClick={onClick}>
      <UIImage src={{ ...FLARE_MAP_ICON_IMAGE, width: 30, height: 30 }} />
    </MapRoundButton>
  )
}
