import { useRef } from 'react'
import type { ActivityCenterMap_realityChannel$key } from '@/__generated__/ActivityCenterMap_realityChannel.graphql'
import type { RealityChannelActivityCenterPage_realityChannel$key } from '@/__generated__/RealityChannelActivityCenterPage_realityChannel.graphql'
import { ActivityViews } from '@/activity/page/ActivityViews'
import { ActivityCenterMap, RealityChannelActivityCenterPage } from '@/activity/page/lazyViews'
import { TeamUpProvider } from '@/activity/page/TeamUpProvider'
import { ViewToggle } from '@/activity/page/ViewToggle'

interface Props {
  realityChannel: ActivityCenterMap_realityChannel$key &
    RealityChannelActivityCenterPage_realityChannel$key & { readonly id: string }
}

/** Morletta's channel as a map and as a list. */
export function MapAndActivitiesPageMainContentMRL({ realityChannel }: Props) {
  const leftToggle = useRef<HTMLElement>(null)
  const toggle = <ViewToggle realityChannelId={realityChannel.id} leftToggle={leftToggle} />
  return (
    <TeamUpProvider>
      <ActivityViews
        map={
          <>
            {toggle}
            <ActivityCenterMap selectedRealityChannel={realityChannel} />
          </>
        }
        list={<RealityChannelActivityCenterPage selectedRealityChannel={realityChannel} toggle={toggle} />}
      />
    </TeamUpProvider>
  )
}
