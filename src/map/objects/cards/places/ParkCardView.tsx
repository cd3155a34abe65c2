import { graphql } from 'react-relay'
import type { ParkCardView_mapObject$key } from '@/__generated__/ParkCardView_mapObject.graphql'
import { useNavigationProvider } from '@/core/device/NavigationContext'
import { toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DirectionsIcon } from '@/ui/icons/DirectionsIcon'
import { UIText } from '@/ui/text/UIText'
import { ParkTreeIcon } from '../../markers/icon/ParkTreeIcon'
import { CardIconButton } from '../parts/CardIconButton'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  mapObject: ParkCardView_mapObject$key
}

/** The card of a park, with directions to it. Parks can't be opened in a game. */
export function ParkCardView(props: Props) {
  const { t } = useTranslation()
  const { openGoogleMapsInBrowser } = useNavigationProvider()
  const { park } = useFragmentData(
    graphql`
      fragment ParkCardView_mapObject on MapObject {
        park {
          poiName
          location {
            latitude
            longitude
          }
        }
      }
    `,
    props.mapObject,
  )
  if (!park) return null
  const place = toLatLng(park.location)
  return (
    <CardSurface>
      <MapObjectListItem
        title={park.poiName}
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
        <UIText variant="h4" weight="light" color="medium">
          {t('PARK_DESCRIPTION')}
        </UIText>
      </MapObjectListItem>
    </CardSurface>
  )
}
