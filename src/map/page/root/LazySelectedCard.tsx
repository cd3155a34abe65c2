import { lazyPart } from '@/core/loading/lazyPart'
import { useMapPage } from '../../MapPageContext'
import { MapObjectPreviewCardSkeleton } from '../../objects/cards/frame/MapObjectPreviewCardSkeleton'

function Placeholder() {
  const { selectedMapObjectId } = useMapPage()
  return selectedMapObjectId && <MapObjectPreviewCardSkeleton mapObjectId={selectedMapObjectId} />
}

export const LazySelectedCard = lazyPart(() => import('./SelectedCard'), Placeholder)
