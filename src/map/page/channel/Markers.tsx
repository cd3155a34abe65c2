import { partition } from 'es-toolkit'
import type { MapObjectMarkerRenderer_me$key } from '@/__generated__/MapObjectMarkerRenderer_me.graphql'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useMapPage } from '../../MapPageContext'
import { MapObjectMarkerRenderer } from '../../objects/markers/MapObjectMarkerRenderer'
import { MrlGroupedRouteMarkerWrapper } from '../../objects/markers/routes/MrlGroupedRouteMarkerWrapper'
import { groupRouteMarkersByStartPoi } from '../../record/groupRouteMarkersByStartPoi'
import type { ChannelMapObject } from './ChannelMapObjects'

export interface MarkerLook {
  isMinimized?: boolean
  /** Only routes can fade away. */
  isVisible?: boolean
}

interface Props {
  mapObjects: readonly ChannelMapObject[]
  me: MapObjectMarkerRenderer_me$key
  getLook?: (mapObject: ChannelMapObject) => MarkerLook | null
}

const getUsualLook = (): MarkerLook => ({})

/**
 * A marker for each object, and one for all routes that start at the same stop. If one fails to render, the others
 * stay.
 */
export function Markers({ mapObjects, me, getLook = getUsualLook }: Props) {
  const { selectedMapObjectId, selectMapObject } = useMapPage()
  const [routes, others] = partition(mapObjects, ({ mapObjectType }) => mapObjectType === 'MRL_ROUTE')
  const { groupedRouteMarkers, singleRouteMarkers } = groupRouteMarkersByStartPoi(routes)
  return (
    <>
      {[...others, ...singleRouteMarkers].map((mapObject) => {
        const isSelected = mapObject.id === selectedMapObjectId
        // The selected object keeps its usual marker, even if the others are pale or left out.
        const look = isSelected ? getUsualLook() : getLook(mapObject)
        return (
          look && (
            <UIErrorBoundarySilent key={mapObject.id} customSentryAction="QuillmarMap.renderMapObject">
              <MapObjectMarkerRenderer
                mapObject={mapObject}
                me={me}
                selected={isSelected}
                {...look}
                onSelect={selectMapObject}
              />
            </UIErrorBoundarySilent>
          )
        )
      })}
      {groupedRouteMarkers.map((group) => {
        const ids = group.map(({ id }) => id)
        return (
          <MrlGroupedRouteMarkerWrapper
            key={ids.join('::')}
            mapObjects={group}
            selectedMapObjectId={selectedMapObjectId}
            isVisible={getLook(group[0]!)?.isVisible}
            onSelect={(id) => selectMapObject(id, ids)}
          />
        )
      })}
    </>
  )
}
