import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useNavigationProvider } from '@/core/device/NavigationContext'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EmbeddedNewTabLink } from '@/ui/pages/EmbeddedNewTabLink'
import { CardIconButton } from './CardIconButton'
import { DirectionsIcon } from './DirectionsIcon'
import { useBeforeAction } from './useBeforeAction'

interface Props {
  location: Location | null | undefined
  /** Told to analytics, where that is wanted. */
  mapObjectId?: string
  dataTestListId?: string
}

/** Leads somebody to a place. Where its coordinates are not known, there is nothing to press. */
export function DirectionsButton({ location, mapObjectId, dataTestListId }: Props) {
  const { t } = useTranslation()
  const { navigate, getUrlToLocation } = useNavigationProvider()
  const { trackClientAction } = useAnalytics()
  const mayAct = useBeforeAction()
  const place = toLatLng(location)
  if (!place) return null
  const point = { latitude: place.lat, longitude: place.lng }
  const setOut = () => {
    if (!mayAct()) return
    void navigate(point)
    if (mapObjectId) void trackClientAction('GetMapObjectDirections', { dropId: mapObjectId })
  }
  const button = (
    <CardIconButton
      name={t('DIRECTIONS')}
      icon={<DirectionsIcon />}
      dataTestListId={dataTestListId}
      onClick={setOut}
    />
  )
  // A link would lead out of the creature game, whatever the guard says.
  return isEmbeddedInMrl ? (
    button
  ) : (
    <EmbeddedNewTabLink href={getUrlToLocation(point)}>{button}</EmbeddedNewTabLink>
  )
}
