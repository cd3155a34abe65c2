import { lazyPart } from '@/core/loading/lazyPart'
import { useMapPage } from '@/map/MapPageContext'
import { MapObjectPreviewCardSkeleton } from '@/map/objects/cards/frame/MapObjectPreviewCardSkeleton'

function Placeholder() {
  const { selectedMapObjectId } = useMapPage()
  return selectedMapObjectId && <MapObjectPreviewCardSkeleton mapObjectId={selectedMapObjectId} />
}

export const LazySelectedCard = lazyPart(() => import('./SelectedCard'), Placeholder)
