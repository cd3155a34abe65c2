import type { ReactNode } from 'react'
import { isMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { useSelectedRealityChannel } from '../channels/SelectedRealityChannelContext'
import { ActivityCenterHero } from '../frame/hero/ActivityCenterHero'
import { ActivityCenterLoadingSkeleton } from '../frame/states/ActivityCenterLoadingSkeleton'
import styles from './ActivitiesPlaceholder.module.css'

/**
 * Stands where the map or the list is about to be, or why neither can be. The list begins with what the device remembers
 * of the channel, so that nothing jumps when the rest comes.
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
