import { graphql } from 'react-relay'
import type { GrhGatheringPointCard_mapObject$key } from '@/__generated__/GrhGatheringPointCard_mapObject.graphql'
import type { GrhGatheringPointCard_me$key } from '@/__generated__/GrhGatheringPointCard_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatDateTime } from '@/core/time/formatDateTime'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { useClock } from '@/core/time/useClock'
import { UIText } from '@/ui/text/UIText'
import { setImageUrlSize } from '../../../record/setImageUrlSize'
import { ShareMapObjectButton } from '../../sharing/ShareMapObjectButton'
import { CardSurface } from '../parts/CardSurface'
import { DirectionsButton } from '../parts/DirectionsButton'
import { MapObjectListItem } from '../parts/MapObjectListItem'
import { PlaceChatButton } from '../parts/PlaceChatButton'
import { PlaceDistance } from '../parts/PlaceDistance'
import styles from './GrhGatheringPointCard.module.css'
import { RaidRatingStars } from './RaidRatingStars'

interface Props {
  mapObject: GrhGatheringPointCard_mapObject$key
  me: GrhGatheringPointCard_me$key
}

/** A place of Grimhollow where hunters meet. */
export function GrhGatheringPointCard(props: Props) {
  const { t } = useTranslation()
  const mapObject = useFragmentData(
    graphql`
      fragment GrhGatheringPointCard_mapObject on MapObject {
        id
        grhGatheringPoint {
          name
          imageUrl
          location {
            latitude
            longitude
          }
          bellmoot {
            startTime
            endTime
            monsters {
              name
              iconUrl
              rating
            }
          }
        }
        ...ShareMapObjectButton_mapObject
      }
    `,
    props.mapObject,
  )
  const me = useFragmentData(
    graphql`
      fragment GrhGatheringPointCard_me on User {
        ...PlaceChatButton_me
      }
    `,
    props.me,
  )
  const { id, grhGatheringPoint } = mapObject
  const bellmoot = grhGatheringPoint?.bellmoot
  const hasBegun = useClock((now) => now > toDeviceTime(bellmoot?.startTime ?? ''))
  const isOver = useClock((now) => !bellmoot || now > toDeviceTime(bellmoot.endTime))
  if (!grhGatheringPoint) return null
  const { name, imageUrl, location } = grhGatheringPoint
  const formatTime = (time: string) => ({ time: formatDateTime(time, 'time') })
  return (
    <CardSurface>
      <MapObjectListItem
        title={name}
        imageUrl={imageUrl && setImageUrlSize(imageUrl, 124)}
        buttons={
          <>
            <PlaceChatButton mapObjectId={id} gameShortCode="GRIMH" me={me} color="medium" fill="outline" />
            <ShareMapObjectButton mapObject={mapObject} />
            <DirectionsButton location={location} mapObjectId={id} />
          </>
        }
      >
        {bellmoot && !isOver && (
          <UIText variant="h5" color="dark">
            {hasBegun
              ? t('BELLMOOT_ENDS_AT', formatTime(bellmoot.endTime))
              : t('BELLMOOT_STARTS_AT', formatTime(bellmoot.startTime))}
          </UIText>
        )}
        <PlaceDistance location={location} />
        {bellmoot && !isOver && (
          <ul className={styles.monsters}>
            {bellmoot.monsters.map(({ name, iconUrl, rating }) => (
              <li key={`${name} ${rating}`}>
                <RaidRatingStars name={name} rating={rating} iconUrl={iconUrl} />
              </li>
            ))}
          </ul>
        )}
      </MapObjectListItem>
    </CardSurface>
  )
}
