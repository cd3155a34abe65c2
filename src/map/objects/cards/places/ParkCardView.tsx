import { graphql } from 'react-relay'
import type { ParkCardView_mapObject$key } from '@/__generated__/ParkCardView_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ParkTreeIcon } from '@/map/objects/markers/icon/ParkTreeIcon'
import { UIText } from '@/ui/text/UIText'
import { CardSurface } from '../parts/CardSurface'
import { DirectionsButton } from '../parts/DirectionsButton'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  mapObject: ParkCardView_mapObject$key
}

/** A park, and the way there. */
export function ParkCardView(props: Props) {
  const { t } = useTranslation()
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
  return (
    <CardSurface>
      <MapObjectListItem
        title={park.poiName}
        fallback={<ParkTreeIcon width={25} height={35} color="var(--color-success)" />}
        action={<DirectionsButton location={park.location} />}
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
