import { graphql } from 'react-relay'
import type { LocationSelectorMapContents_Query } from '@/__generated__/LocationSelectorMapContents_Query.graphql'
import type { MapBounds } from '@/core/geo/bounds'
import { QueryView } from '@/core/graphql/QueryView'
import { MapObjectDeckOverlay } from '../engine/overlay/MapObjectDeckOverlay'

const KINDS = ['MRL_GYM', 'POPULAR_RAID_AREA', 'MRL_POWERSPOT']

/** The places of raids and battles. A failure shows no message, since people can choose a place without them. */
export const LocationSelectorMapContents = ({ bounds }: { bounds: MapBounds }) => (
  <QueryView<LocationSelectorMapContents_Query>
    query={graphql`
      query LocationSelectorMapContents_Query($mapObjectsInput: MapObjectsInLatLngBoundsInput!) {
        mapObjectsInLatLngBounds(input: $mapObjectsInput) {
          ...MapObjectOverlayBase_mapObjects
        }
      }
    `}
    variables={{ mapObjectsInput: { bounds, sources: [], mapObjectTypes: KINDS } }}
    keepsData="always"
    loading={null}
    failure={() => null}
  >
    {({ mapObjectsInLatLngBounds }) => (
      <MapObjectDeckOverlay mapObjects={mapObjectsInLatLngBounds} clustersVisible useSingleColorForGymDots />
    )}
  </QueryView>
)
