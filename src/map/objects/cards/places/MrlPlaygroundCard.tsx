import { graphql } from 'react-relay'
import type { MrlPlaygroundCard_mapObject$key } from '@/__generated__/MrlPlaygroundCard_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import { OpenMrlButton } from '../../open-in-game/OpenMrlButton'
import { ShareMapObjectButton } from '../../sharing/ShareMapObjectButton'
import { CardSurface } from '../parts/CardSurface'
import { DirectionsButton } from '../parts/DirectionsButton'
import { MapObjectListItem } from '../parts/MapObjectListItem'
import { PlaceDistance } from '../parts/PlaceDistance'

interface Props {
  mapObject: MrlPlaygroundCard_mapObject$key
}

/** A playground of Morletta. */
export function MrlPlaygroundCard(props: Props) {
  const { t } = useTranslation()
  const mapObject = useFragmentData(
    graphql`
      fragment MrlPlaygroundCard_mapObject on MapObject {
        mrlNimbraSocial {
          name
          hintImageUrl
          location {
            latitude
            longitude
          }
          morletCount
        }
        ...OpenMrlButton_mapObject
        ...ShareMapObjectButton_mapObject
      }
    `,
    props.mapObject,
  )
  const { mrlNimbraSocial: playground } = mapObject
  if (!playground) return null
  const { name, hintImageUrl, location, morletCount } = playground
  return (
    <CardSurface>
      <MapObjectListItem
        title={name}
        imageUrl={hintImageUrl}
        buttons={
          <>
            <OpenMrlButton mapObject={mapObject} />
            <ShareMapObjectButton mapObject={mapObject} />
            <DirectionsButton location={location} />
          </>
        }
      >
        <UIText variant="h5" weight="medium" color="dark">
          {t('MORLET_PLAYGROUND')}
        </UIText>
        {morletCount > 0 && (
          <UIText variant="h5" weight="semiBold" color="secondary">
            {t('NUMBER_MORLET_HERE', { count: morletCount, morletCount })}
          </UIText>
        )}
        <PlaceDistance location={location} />
      </MapObjectListItem>
    </CardSurface>
  )
}
