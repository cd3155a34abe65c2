import { graphql } from 'react-relay'
import type { EventMarker_event$key } from '@/__generated__/EventMarker_event.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getBackendNow } from '@/core/time/getBackendNow'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { RefreshAt } from '@/core/time/RefreshAt'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { useRerender } from '@/core/time/useRerender'
import { getEventCommunityRoles } from '@/ui/badges/communityRoles'
import { TestListIds } from '@/ui/test-ids'
import { MapMarkerZIndex } from '../../engine/markers/MapMarkerZIndex'
import { getMarkerBadge } from './getMarkerBadge'
import { MapMarkerIcon } from './icon/MapMarkerIcon'
import { MarkerButton, type MarkerProps } from './MarkerButton'

/** The marker of a meetup. It flares while people meet. */
export function EventMarker({ event, ...marker }: MarkerProps & { event: EventMarker_event$key }) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const rerender = useRerender()
  const { eventTime, eventEndTime, badgeGrants, mapObjectLocation } = useFragmentData(
    graphql`
      fragment EventMarker_event on Event {
        eventTime
        eventEndTime
        badgeGrants
        mapObjectLocation {
          latitude
          longitude
        }
      }
    `,
    event,
  )
  const now = getBackendNow()
  const start = parseTimestampMs(eventTime ?? '')
  const end = parseTimestampMs(eventEndTime ?? '')
  const isOn = start <= now && now <= end
  const next = [start, end].find((time) => time >= now)
  return (
    <MarkerButton
      {...marker}
      name={t(isOn ? 'MAP_MARKER_MEETUP_NOW' : 'MAP_MARKER_MEETUP')}
      location={mapObjectLocation}
      zIndex={MapMarkerZIndex.EVENT}
      dataTestListId={TestListIds.MapMeetupMarkerTestId}
    >
      <MapMarkerIcon
        variant="event"
        isSelected={marker.selected}
        isFlaring={isOn}
        alias={getMarkerBadge(getEventCommunityRoles(hasFeatureFlag, badgeGrants))}
      />
      {next && <RefreshAt key={next} refreshAt={toDeviceTime(next + 1)} onFinished={rerender} />}
    </MarkerButton>
  )
}
