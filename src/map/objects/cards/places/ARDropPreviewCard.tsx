import close from 'ionicons/svg/close.svg?raw'
import cube from 'ionicons/svg/cube-outline.svg?raw'
import { graphql } from 'react-relay'
import type { ARDropPreviewCard_mapObject$key } from '@/__generated__/ARDropPreviewCard_mapObject.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { mayBeNearer } from '@/location/position/approximatePosition'
import { useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { useApproximatePositionHelp } from '@/location/position/useApproximatePositionHelp'
import { useDistanceKm } from '@/location/position/useDistanceKm'
import { useMissingPositionHelp } from '@/location/position/useMissingPositionHelp'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useMapPage } from '../../../MapPageContext'
import { useWebAr } from '../../../web-ar/WebArContext'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'
import styles from './ARDropPreviewCard.module.css'

interface Props {
  mapObject: ARDropPreviewCard_mapObject$key
}

/** A scene that people nearby can see through the camera. */
export function ARDropPreviewCard(props: Props) {
  const { t } = useTranslation()
  const { resetMapSelection } = useMapPage()
  const { getMapPageSetting } = useClientSettings()
  const { showFeedbackToast } = useToast()
  const showApproximateHelp = useApproximatePositionHelp()
  const showPositionHelp = useMissingPositionHelp()
  const { handleViewWebArScene } = useWebAr()
  const { webAR } = useFragmentData(
    graphql`
      fragment ARDropPreviewCard_mapObject on MapObject {
        webAR {
          name
          description
          iconURL
          dropURL
          location {
            latitude
            longitude
          }
        }
      }
    `,
    props.mapObject,
  )
  const position = useCurrentPosition()
  const distanceKm = useDistanceKm(webAR?.location)
  if (!webAR) return null

  const limit = getMapPageSetting('minNearbyArDropDistanceMeters') ?? 0
  // Compares whole metres, since 0.07 * 1000 is slightly more than 70.
  const isTooFar = distanceKm === undefined || Math.round(distanceKm * 1000) > limit
  const launch = () => {
    if (distanceKm === undefined) void showPositionHelp()
    else if (isTooFar && mayBeNearer(position, distanceKm, limit / 1000)) {
      showApproximateHelp('TURN_ON_PRECISE_LOCATION_TO_LAUNCH_AR')
    } else if (isTooFar)
      showFeedbackToast(t('TOO_FAR_WALK_CLOSER_TO_LAUNCH_AR', { distance: limit }), 'walking')
    else handleViewWebArScene(webAR.dropURL ?? '')
  }
  return (
    <CardSurface>
      <MapObjectListItem
        title={webAR.name}
        imageUrl={webAR.iconURL}
        fallback={<UIIcon icon={cube} size={28} color="medium" />}
        action={
          <UIIconButton
            aria-label={t('CLOSE')}
            icon={close}
            size={18}
            color="dark"
            onClick={resetMapSelection}
          />
        }
        buttons={
          // Not disabled when the person is too far away: a tap then says how close they have to be.
          <UIButton
            size="small"
            color={isTooFar ? 'medium' : 'primary'}
            className={styles.launch}
            onClick={launch}
          >
            <UIIcon icon={cube} slot="start" />
            {t('LAUNCH_AR')}
          </UIButton>
        }
      >
        <UIText variant="body2" color="dark">
          {webAR.description}
        </UIText>
      </MapObjectListItem>
    </CardSurface>
  )
}
