import type { Location } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { UIText } from '@/ui/text/UIText'

/** The distance from the device to a place. A component of its own, since it re-renders with each new position. */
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
