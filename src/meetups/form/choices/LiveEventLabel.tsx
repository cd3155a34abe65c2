import { type Location, toLatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MapPinIcon } from '@/ui/icons/MapPinIcon'
import { TestListIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { formatLiveEventDays, type LiveEventDays } from './formatLiveEventDays'
import styles from './LiveEventLabel.module.css'

interface Props extends LiveEventDays {
  eventName?: string | null
  location?: Location | null
  restrictTaggingByLocation?: boolean | null
  /** Whether the meetup is too far away from it. */
  isTooFar?: boolean
}

/** The name and the days of a live event. A pin marks one that only accepts meetups near it. */
export function LiveEventLabel({ eventName, location, restrictTaggingByLocation, isTooFar, ...days }: Props) {
  const { t } = useTranslation()
  return (
    <span className={styles.label} data-test-list-id={TestListIds.LiveEventLabel}>
      <span className={styles.name}>
        <UIText variant="h4" weight="bold" color="dark">
          {eventName}
        </UIText>
        {restrictTaggingByLocation && toLatLng(location) && <MapPinIcon className={styles.pin} />}
      </span>
      <UIText variant="h5" color="medium">
        {formatLiveEventDays(days)}
      </UIText>
      {isTooFar && (
        <UIText variant="h5" color="dark">
          {t('LIVE_EVENT_NEEDS_NEARBY_MEETUP')}
        </UIText>
      )}
    </span>
  )
}
