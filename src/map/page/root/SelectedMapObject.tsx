import { MapObjectPreviewCardQR } from '@/map/objects/cards/MapObjectPreviewCardQR'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useMapPage } from './MapPageContext'

/** The card of what is selected on the map. */
export function SelectedMapObject() {
  const { selectedMapObjectId } = useMapPage()
  if (!selectedMapObjectId) return null
  return (
    <UIErrorBoundarySilent key={selectedMapObjectId}>
      <MapObjectPreviewCardQR mapObjectId={selectedMapObjectId} />
    </UIErrorBoundarySilent>
  )
}
