import { useState } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { usePlaceName } from '@/map/place-names/usePlaceName'
import { PlacePinIcon } from '@/ui/icons/PlacePinIcon'
import { UIPortal } from '@/ui/pages/UIPortal'
import { UIText } from '@/ui/text/UIText'
import styles from './ActivityCenterHeroInfo.module.css'
import { AC_HERO_INFO_PORTAL_ID } from './HERO_PORTAL_IDS'

const SEPARATOR = '\u00a0•\u00a0'

interface Props {
  /** When the activities were last loaded, in milliseconds. Only then is the person's place looked up again. */
  lastLoadedAt: number
  numberOfActivities: number
  numberOfFriendsPlay: number
}

/** Where the person is and how much is going on there, in a line below the channel's name. */
export function ActivityCenterHeroInfo({ lastLoadedAt, numberOfActivities, numberOfFriendsPlay }: Props) {
  const { t } = useTranslation()
  const isRefreshed = useFeatureFlags().hasFeatureFlag(FeatureFlag.AC_UI_REFRESH)
  const { getKnownPosition } = useCurrentLocation()

  // The position at that time. Following the device would look up the place's name again with every step.
  const locate = () => ({ askedAt: lastLoadedAt, coords: getKnownPosition()?.coords })
  const [known, setKnown] = useState(locate)
  if (known.askedAt !== lastLoadedAt) setKnown(locate())
  const { latitude, longitude } = known.coords ?? {}
  const placeName = usePlaceName(
    latitude && longitude ? { lat: latitude, lng: longitude } : null,
    lastLoadedAt,
  )

  const counts = [
    numberOfFriendsPlay > 0 && t('NUMBER_OF_FRIENDS_PLAY', { count: numberOfFriendsPlay }),
    numberOfActivities > 0 && t('NUMBER_OF_ACTIVITIES', { count: numberOfActivities }),
  ].filter((text) => text !== false)
  const renderText = (text: string, className?: string) => (
    <UIText key={text} variant="body2" weight="semiBold" textOverflow="ellipsis" className={className}>
      {text}
    </UIText>
  )
  return (
    <UIPortal portalId={AC_HERO_INFO_PORTAL_ID}>
      {isRefreshed ? (
        <div className={styles.rows}>
          {counts.length > 0 && renderText(counts.join(SEPARATOR))}
          {placeName && (
            <div className={styles.place}>
              <PlacePinIcon width={12} height={15} className={styles.pin} />
              {renderText(placeName)}
            </div>
          )}
        </div>
      ) : (
        <div className={styles.line}>
          {placeName && renderText(placeName, styles.town)}
          {counts.map((count) => renderText(count))}
        </div>
      )}
    </UIPortal>
  )
}
