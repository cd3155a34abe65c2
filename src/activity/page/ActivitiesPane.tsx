import { type ReactNode, useEffect } from 'react'
import { isMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { UITabPane } from '@/ui/pages/UITabPane'
import { ActivityCenterMap, RealityChannelActivityCenterPage } from './lazyViews'
import { SelectedChannelTitle } from './SelectedChannelTitle'

/** The frame of the map and the list. It loads the code of whichever shows while the data is loading. */
export function ActivitiesPane({ children }: { children: ReactNode }) {
  const isMap = isMapPath(useRouter().location.pathname)
  const { preload } = isMap ? ActivityCenterMap : RealityChannelActivityCenterPage
  useEffect(() => void preload().catch(() => {}), [preload])
  return (
    <UITabPane isFullScreen scrollable={false} renderHeaderTitle={() => <SelectedChannelTitle />}>
      {children}
    </UITabPane>
  )
}
