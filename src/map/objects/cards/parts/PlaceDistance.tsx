import type { Location } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import { useDistanceKm } from './useDistanceKm'

/** How far a place is from the device. It alone is drawn anew as somebody walks. */
export function PlaceDistance({ location }: { location: Location | null | undefined }) {
  const { t } = useTranslation()
  const kilometers = useDistanceKm(location)
  if (kilometers === undefined) return null
  return (
    <UIText variant="h5" color="medium">
      {t('KM', { kilometers })}
    </UIText>
  )
}
