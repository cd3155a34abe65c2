import { MapObjectCarousel } from '@/map/objects/cards/frame/MapObjectCarousel'
import { MapObjectPreviewCardQR } from '@/map/objects/cards/frame/MapObjectPreviewCardQR'
import { SteadyHeight } from '@/map/objects/cards/frame/SteadyHeight'
import { useMapPage } from './MapPageContext'

/** The card of what is selected on the map, among those of what shares its place. */
export function SelectedMapObject() {
  const { selectedMapObjectId, groupedMapObjectIds, selectMapObject } = useMapPage()
  if (!selectedMapObjectId) return null
  // A link may have led from one of them to something else.
  const isInGroup = groupedMapObjectIds.includes(selectedMapObjectId)
  return (
    <SteadyHeight>
      {isInGroup ? (
        <MapObjectCarousel
          key={groupedMapObjectIds.join('::')}
          mapObjectIds={groupedMapObjectIds}
          selectedMapObjectId={selectedMapObjectId}
          selectMapObject={selectMapObject}
        />
      ) : (
        <MapObjectPreviewCardQR key={selectedMapObjectId} mapObjectId={selectedMapObjectId} />
      )}
    </SteadyHeight>
  )
}
