import { type ComponentProps, useEffect, useEffectEvent } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { UIDrawer } from '@/ui/drawer/UIDrawer'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'

const ActivityFeed = lazyPart(() => import('./ActivityFeed'), UIDelayedSpinner)

const HEIGHT = { initial: 0.6, expanded: 0.6 }
const PAN_DISTANCES = { panDownALot: 100 }

/** A sheet over the map with what goes on in the part of the world that it shows. The map stays in use. */
export function NearbyDrawer(feed: ComponentProps<typeof ActivityFeed>) {
  const { isOpen, onClose } = feed
  const { trackClientAction } = useAnalytics()
  const trackOpening = useEffectEvent(() => void trackClientAction('OpenNearbyDrawer', { groupId: '' }))
  useEffect(() => {
    if (isOpen) trackOpening()
  }, [isOpen])
  // The map is full by now, and people look at what is near.
  useEffect(() => void ActivityFeed.loadAhead().catch(() => {}), [])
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
