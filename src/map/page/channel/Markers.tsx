import { partition } from 'es-toolkit'
import type { MapObjectMarkerRenderer_mapObject$key } from '@/__generated__/MapObjectMarkerRenderer_mapObject.graphql'
import type { MapObjectMarkerRenderer_me$key } from '@/__generated__/MapObjectMarkerRenderer_me.graphql'
import type { MrlGroupedRouteMarkerWrapper_mapObjects$key } from '@/__generated__/MrlGroupedRouteMarkerWrapper_mapObjects.graphql'
import { MapObjectMarkerRenderer } from '@/map/objects/markers/MapObjectMarkerRenderer'
import { groupRouteMarkersByStartPoi } from '@/map/objects/markers/routes/groupRouteMarkersByStartPoi'
import { MrlGroupedRouteMarkerWrapper } from '@/map/objects/markers/routes/MrlGroupedRouteMarkerWrapper'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useMapPage } from '../root/MapPageContext'

type MapObject = MapObjectMarkerRenderer_mapObject$key &
  MrlGroupedRouteMarkerWrapper_mapObjects$key[number] & {
    readonly id: string
    readonly mapObjectType: string
    readonly mrlRoute?: { readonly startPoi: { readonly fortId?: string | null } } | null
  }

interface Props {
  mapObjects: readonly MapObject[]
  me: MapObjectMarkerRenderer_me$key
}

/** A marker for each thing, and one for all routes that begin at the same stop. What fails to draw leaves the rest. */
export function Markers({ mapObjects, me }: Props) {
  const { selectedMapObjectId, selectMapObject } = useMapPage()
  const [routes, others] = partition(mapObjects, ({ mapObjectType }) => mapObjectType === 'MRL_ROUTE')
  const { groupedRouteMarkers, singleRouteMarkers } = groupRouteMarkersByStartPoi(routes)
  return (
    <>
      {[...others, ...singleRouteMarkers].map((mapObject) => (
        <UIErrorBoundarySilent key={mapObject.id} customSentryAction="QuillmarMap.renderMapObject">
          <MapObjectMarkerRenderer
            mapObject={mapObject}
            me={me}
            selected={mapObject.id === selectedMapObjectId}
            onSelect={() => selectMapObject(mapObject.id)}
          />
        </UIErrorBoundarySilent>
      ))}
      {groupedRouteMarkers.map((group) => {
        const ids = group.map(({ id }) => id)
        return (
          <MrlGroupedRouteMarkerWrapper
            key={ids.join('::')}
            mapObjects={group}
            selectedMapObjectId={selectedMapObjectId}
            onSelect={(id) => selectMapObject(id, ids)}
          />
        )
      })}
    </>
  )
}
