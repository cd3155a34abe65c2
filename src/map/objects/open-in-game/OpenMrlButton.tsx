import type { MouseEvent } from 'react'
import { graphql } from 'react-relay'
import type { OpenMrlButton_mapObject$key } from '@/__generated__/OpenMrlButton_mapObject.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { getDistanceKm } from '@/core/geo/distance'
import { toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MRL_LOGO_IMAGE } from '@/core/tables/logoImages'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { UIImage } from '@/ui/images/UIImage'
import { UILink } from '@/ui/links/UILink'
import { UIText } from '@/ui/text/UIText'
import { getOpenInGameAnalytics } from './getOpenInGameAnalytics'
import styles from './OpenMrlButton.module.css'

const LOGO = { ...MRL_LOGO_IMAGE, width: 20, height: 20 }

interface Props {
  mapObject: OpenMrlButton_mapObject$key
  /** Lets taps through to the card under it. */
  disableClick?: boolean
}

/** A button that opens a place in Morletta. Inside a game it is not shown. */
export function OpenMrlButton({ disableClick = false, ...props }: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { trackClientAction } = useAnalytics()
  const { getKnownPosition } = useCurrentLocation()
  const mapObject = useFragmentData(
    graphql`
      fragment OpenMrlButton_mapObject on MapObject {
        id
        mrlGym {
          deepLinkUrl
          location {
            latitude
            longitude
          }
          beacons {
            __typename
          }
          chat {
            members {
              __typename
            }
          }
          raid {
            startTime
            hatchTime
            endTime
          }
        }
        mrlPowerspot {
          deepLinkUrl
          location {
            latitude
            longitude
          }
          ...getPowerspotBattle_powerspot @relay(mask: false)
        }
        mrlNimbraSocial {
          deepLinkUrl
          location {
            latitude
            longitude
          }
        }
      }
    `,
    props.mapObject,
  )
  const place = mapObject.mrlGym ?? mapObject.mrlPowerspot ?? mapObject.mrlNimbraSocial
  const url = place?.deepLinkUrl
  if (!url || isEmbedded || !hasFeatureFlag(FeatureFlag.DEEP_LINK_MRL_GYM)) return null

  const track = (event: MouseEvent) => {
    event.stopPropagation()
    const position = getKnownPosition()
    const distance =
      toLatLng(place.location) && position ? getDistanceKm(place.location!, position.coords) : 0
    const [actionType, facts] = getOpenInGameAnalytics(mapObject)
    void trackClientAction(actionType, { url, distance, dropId: mapObject.id, ...facts })
  }
  const content = (
    <>
      <UIImage src={LOGO} alt="Morletta" className={styles.logo} />
      <UIText variant="h4" weight="bold" textOverflow="ellipsis" className={styles.label}>
        {t('OPEN')}
      </UIText>
    </>
  )
  return disableClick ? (
    <span className={styles.pill}>{content}</span>
  ) : (
    <UILink href={url} openInNewTab className={styles.pill} onClick={track}>
      {content}
    </UILink>
  )
}
