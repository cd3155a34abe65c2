import { MapObjectCarousel } from '@/map/objects/cards/frame/MapObjectCarousel'
import { MapObjectPreviewCardQR } from '@/map/objects/cards/frame/MapObjectPreviewCardQR'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useMapPage } from './MapPageContext'

/** The card of what is selected on the map, among those of what shares its place. */
export function SelectedMapObject() {
  const { selectedMapObjectId, groupedMapObjectIds, selectMapObject } = useMapPage()
  if (!selectedMapObjectId) return null
  return groupedMapObjectIds.length ? (
    <UIErrorBoundarySilent key={groupedMapObjectIds.join('::')}>
      <MapObjectCarousel
        mapObjectIds={groupedMapObjectIds}
        selectedMapObjectId={selectedMapObjectId}
        selectMapObject={selectMapObject}
      />
    </UIErrorBoundarySilent>
  ) : (
    <UIErrorBoundarySilent key={selectedMapObjectId}>
      <MapObjectPreviewCardQR mapObjectId={selectedMapObjectId} />
    </UIErrorBoundarySilent>
  )
}
