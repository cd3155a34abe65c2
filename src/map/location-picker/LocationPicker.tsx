import { useState } from 'react'
import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UINavPane } from '@/ui/slides/UINavPane'
import { TestIds } from '@/ui/test-ids'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import styles from './LocationPicker.module.css'
import type { PickedLocation } from './PickedLocation'
import { PickerMap } from './PickerMap'
import { useTappedPlaceName } from './useTappedPlaceName'

interface Props {
  title: string
  /** Where the map begins; where the device is, without it. */
  initialLocation?: PickedLocation
  onClickBack: () => void
  onSave: (location: PickedLocation) => void
}

/** A map on which a person chooses a place. */
export default function LocationPicker({ title, initialLocation, onClickBack, onSave }: Props) {
  const { t } = useTranslation()
  const [tapped, setTapped] = useState<LatLng>()
  const tappedName = useTappedPlaceName(tapped)
  const isNaming = tapped !== undefined && tappedName === undefined
  const location: PickedLocation | undefined = tapped
    ? { name: tappedName ?? '', formattedAddress: '', latitude: tapped.lat, longitude: tapped.lng }
    : initialLocation
  const pin = tapped ?? toLatLng(initialLocation)
  const coordinates = pin && `${pin.lat.toFixed(6)}, ${pin.lng.toFixed(6)}`
  const name = location ? location.name || location.formattedAddress : t('NO_LOCATION_SELECTED')

  return (
    <UINavPane title={title} onClickBack={onClickBack} scrollable={false} contentClassName={styles.content}>
      <div className={styles.map}>
        <PickerMap pin={pin} onPick={setTapped} />
      </div>
      <div className={styles.sheet}>
        <div role="status" className={styles.place}>
          {isNaming && <UISpinner size={18} />}
          {name && (
            <UIText variant="h4" weight="bold" color="dark">
              {name}
            </UIText>
          )}
          {coordinates && (
            <UIText variant="subtitle2" weight="medium" color="medium">
              {coordinates}
            </UIText>
          )}
        </div>
        <UIButton
          expand="block"
          disabled={!location}
          dataTestId={TestIds.HomeBaseSaveBtnId}
          onClick={() => location && onSave(location)}
        >
          {t('SAVE')}
        </UIButton>
      </div>
    </UINavPane>
  )
}
