import { useNavigationProvider } from '@/core/device/NavigationContext'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DirectionsIcon } from '@/ui/icons/DirectionsIcon'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { ParkTreeIcon } from '../../markers/icon/ParkTreeIcon'
import { CardIconButton } from '../parts/CardIconButton'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  name: string
  location: Location | null | undefined
}

/** What people learn about a park, with directions to it. Parks can't be opened in a game. */
export function ParkCard({ name, location }: Props) {
  const { t } = useTranslation()
  const { openGoogleMapsInBrowser } = useNavigationProvider()
  const place = toLatLng(location)
  return (
    <CardSurface>
      <MapObjectListItem
        title={name}
        fallback={<ParkTreeIcon width={25} height={35} color="var(--color-success)" />}
        action={
          place &&
          !isEmbedded && (
            <CardIconButton
              name={t('DIRECTIONS')}
              icon={<DirectionsIcon />}
              onClick={() => openGoogleMapsInBrowser(place.lat, place.lng)}
            />
          )
        }
      >
        <UIText variant="subtitle1" weight="medium" color="dark">
          {t('PARK_SUB_TITLE')}
        </UIText>
      </MapObjectListItem>
      <UISpacer h={12} />
      <UIText variant="h4" weight="light" color="medium">
        {t('PARK_DESCRIPTION')}
      </UIText>
    </CardSurface>
  )
}
