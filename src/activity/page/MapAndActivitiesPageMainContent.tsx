import { graphql } from 'react-relay'
import type { MapAndActivitiesPageMainContent_activeQuillmarLiveEvents$key } from '@/__generated__/MapAndActivitiesPageMainContent_activeQuillmarLiveEvents.graphql'
import type { MapAndActivitiesPageMainContent_selectedRealityChannel$key } from '@/__generated__/MapAndActivitiesPageMainContent_selectedRealityChannel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { UIPane } from '@/ui/pages/UIPane'

interface Props {
  selectedRealityChannel: MapAndActivitiesPageMainContent_selectedRealityChannel$key | null
  activeQuillmarLiveEvents: MapAndActivitiesPageMainContent_activeQuillmarLiveEvents$key
}

export default function MapAndActivitiesPageMainContent({
  selectedRealityChannel,
  activeQuillmarLiveEvents,
}: Props) {
  const channel = useFragmentData(
    graphql`
      fragment MapAndActivitiesPageMainContent_selectedRealityChannel on RealityChannel {
        name
        iconURL
      }
    `,
    selectedRealityChannel,
  )
  const events = useFragmentData(
    graphql`
      fragment MapAndActivitiesPageMainContent_activeQuillmarLiveEvents on QuillmarLiveEvent
      @relay(plural: true) {
        id
        name
      }
    `,
    activeQuillmarLiveEvents,
  )
  return <UIPane title={channel?.name ?? ''}>{events.map(({ name }) => name).join(', ')}</UIPane>
}
