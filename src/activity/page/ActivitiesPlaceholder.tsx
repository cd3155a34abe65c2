import type { ReactNode } from 'react'
import { isMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { useSelectedRealityChannel } from '../channels/SelectedRealityChannelContext'
import { ActivityCenterHero } from '../frame/hero/ActivityCenterHero'
import { ActivityCenterLoadingSkeleton } from '../frame/states/ActivityCenterLoadingSkeleton'
import styles from './ActivitiesPlaceholder.module.css'

/**
 * Shown while the map or the list loads, or with an error message. For the list it includes the channel's stored name
 * and icon, so that nothing jumps when the rest has loaded.
 */
export function ActivitiesPlaceholder({ children }: { children?: ReactNode }) {
  const isMap = isMapPath(useRouter().location.pathname)
  const { selectedRealityChannelMetadata: channel } = useSelectedRealityChannel()
  if (isMap) return children ?? <UIDelayedSpinner />
  return (
    <div className={styles.list}>
      <ActivityCenterHero
        heroImage=""
        realityChannelName={channel?.name ?? ''}
        realityChannelIcon={channel?.iconURL ?? ''}
      />
      <div className={styles.content}>{children ?? <ActivityCenterLoadingSkeleton />}</div>
    </div>
  )
}
