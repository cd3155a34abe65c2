import { graphql } from 'react-relay'
import type { NearbyEventsQR_Query } from '@/__generated__/NearbyEventsQR_Query.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { getBoundsAroundPoint } from '@/core/geo/bounds'
import { MAP_DEFAULT_ZOOM } from '@/core/geo/mapDefaults'
import EventList from './EventList'
import { LocatedEvents } from './LocatedEvents'

interface Props {
  realityChannelId: string
  /** The channel's sources. */
  sources: readonly { readonly name: string }[]
}

/** The meetups of a reality channel that are near. */
export default function NearbyEventsQR({ realityChannelId, sources }: Props) {
  const { getMapPageSetting } = useClientSettings()
  return (
    <LocatedEvents<NearbyEventsQR_Query>
      query={graphql`
        query NearbyEventsQR_Query($input: RealityChannelMapObjectsInLatLngBoundsInput!) {
          me {
            ...EventList_me
          }
          realityChannelMapObjectsInLatLngBounds(input: $input) {
            event {
              ...EventList_events
            }
          }
        }
      `}
      getVariables={(position) => ({
        input: {
          bounds: getBoundsAroundPoint(
            getMapPageSetting('activityCenterBoundingBoxRadiusMeters') ?? 1500,
            position,
          ),
          zoomLevel: getMapPageSetting('mapDefaultZoomLvl') ?? MAP_DEFAULT_ZOOM,
          realityChannelId,
          sources: sources.map(({ name }) => ({ name, dropTypes: ['EVENT', 'CA_EVENT'] })),
        },
      })}
    >
      {({ me, realityChannelMapObjectsInLatLngBounds: mapObjects }) =>
        me && (
          <EventList
            me={me}
            events={mapObjects.flatMap(({ event }) => event ?? [])}
            entryPoint="NearbyEventsViewAll"
          />
        )
      }
    </LocatedEvents>
  )
}
