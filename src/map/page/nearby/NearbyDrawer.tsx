import { type ComponentProps, useEffect, useEffectEvent } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { UIDrawer } from '@/ui/drawer/UIDrawer'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { useMapInstance } from '../../engine/MapInstanceContext'

const ActivityFeed = lazyPart(() => import('./ActivityFeed'), UIDelayedSpinner)

const HEIGHT = { initial: 0.6, expanded: 0.6 }
const PAN_DISTANCES = { panDownALot: 100 }

/** A drawer with a list of what is in the visible area. The map can still be used. */
export function NearbyDrawer(feed: ComponentProps<typeof ActivityFeed>) {
  const { isOpen, onClose, clubId = '' } = feed
  const { trackClientAction } = useAnalytics()
  const { map } = useMapInstance()
  const trackOpening = useEffectEvent(() => void trackClientAction('OpenNearbyDrawer', { groupId: clubId }))
  useEffect(() => {
    if (isOpen) trackOpening()
  }, [isOpen])
  // Preloads the list, which many people open next. Any earlier, this would hold up the map.
  useEffect(() => {
    if (map) ActivityFeed.preload().catch(() => {})
  }, [map])
  return (
    <UIDrawer
      isOpen={isOpen}
      showBackdrop={false}
      drawerConfig={HEIGHT}
      panDistanceConfig={PAN_DISTANCES}
      onWillCollapse={onClose}
      enableHardwareBack
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.dialogs}
      close={onClose}
    >
      <UIErrorBoundary>
        <ActivityFeed {...feed} />
      </UIErrorBoundary>
    </UIDrawer>
  )
}
