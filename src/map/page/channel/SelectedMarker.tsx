import { graphql } from 'react-relay'
import type { SelectedMarker_Query } from '@/__generated__/SelectedMarker_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useIsExperimentEnabled } from '@/core/storage/useIsExperimentEnabled'
import { getMapObjectPosition } from '../../engine/overlay/getMapObjectPosition'
import { MapObjectMarkerRenderer } from '../../objects/markers/MapObjectMarkerRenderer'
import { RouteEndMarker } from '../../objects/markers/routes/RouteEndMarker'
import { KeepSelectionVisible } from './KeepSelectionVisible'

/**
 * The marker of a selected object that is not among those that the map has loaded, for example because it is far away.
 */
export function SelectedMarker({ mapObjectId }: { mapObjectId: string }) {
  const isDrawnInWebGL = useIsExperimentEnabled('webglMap')
  return (
    <QueryView<SelectedMarker_Query>
      query={graphql`
        query SelectedMarker_Query($mapObjectIds: [ID!]!) {
          mapObjectsById(ids: $mapObjectIds) {
            mrlRoute {
              ...RouteEndMarker_mrlRoute
            }
            ...getMapObjectPosition_mapObject @relay(mask: false)
            ...MapObjectMarkerRenderer_mapObject
          }
          me {
            ...MapObjectMarkerRenderer_me
          }
        }
      `}
      variables={{ mapObjectIds: [mapObjectId] }}
      fetchPolicy="store-or-network"
      loading={null}
      failure={() => null}
    >
      {({ mapObjectsById: [mapObject], me }) => {
        const place = mapObject && getMapObjectPosition(mapObject)
        return (
          <>
            {mapObject && me && <MapObjectMarkerRenderer mapObject={mapObject} me={me} selected />}
            {isDrawnInWebGL && mapObject?.mrlRoute && <RouteEndMarker mrlRoute={mapObject.mrlRoute} />}
            {place && <KeepSelectionVisible place={place} />}
          </>
        )
      }}
    </QueryView>
  )
}
