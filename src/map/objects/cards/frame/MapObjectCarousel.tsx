import { useRef } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { MapObjectPreviewCardQR } from './MapObjectPreviewCardQR'
import { MapObjectPreviewCardSkeleton } from './MapObjectPreviewCardSkeleton'
import { PlaceCarousel } from './PlaceCarousel'

interface Props {
  /** The ids of objects that share a place. For other objects, give the component a new `key`. */
  mapObjectIds: readonly string[]
  selectedMapObjectId: string
  selectMapObject: (id: string, groupedIds: readonly string[]) => void
}

/** A carousel with the cards of several objects. Each card loads when it is first reached. */
export function MapObjectCarousel({ mapObjectIds, selectedMapObjectId, selectMapObject }: Props) {
  const { trackClientAction } = useAnalytics()
  const swipeCount = useRef(0)
  const swipeTo = (id: string) => {
    swipeCount.current++
    void trackClientAction('MapObjectSwipe', {
      dropId: id,
      mapObjectsCountNum: mapObjectIds.length,
      swipeCountNum: swipeCount.current,
    })
    selectMapObject(id, mapObjectIds)
  }
  return (
    <PlaceCarousel
      ids={mapObjectIds}
      selectedId={selectedMapObjectId}
      onSwipe={swipeTo}
      renderCard={(id, isReached) =>
        isReached ? (
          <MapObjectPreviewCardQR mapObjectId={id} isSelected={id === selectedMapObjectId} />
        ) : (
          <MapObjectPreviewCardSkeleton mapObjectId={id} />
        )
      }
    />
  )
}
