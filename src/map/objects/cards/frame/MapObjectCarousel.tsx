import { union } from 'es-toolkit'
import { useRef, useState } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CardCarousel } from '@/ui/steps/CardCarousel'
import styles from './MapObjectCarousel.module.css'
import { MapObjectPreviewCardQR } from './MapObjectPreviewCardQR'
import { MapObjectPreviewCardSkeleton } from './MapObjectPreviewCardSkeleton'

interface Props {
  /** The ids of objects that share a place. For other objects, give the component a new `key`. */
  mapObjectIds: readonly string[]
  selectedMapObjectId: string
  selectMapObject: (id: string, groupedIds: readonly string[]) => void
}

/** A carousel with the cards of several objects. Each card loads when it is first reached. */
export function MapObjectCarousel({ mapObjectIds, selectedMapObjectId, selectMapObject }: Props) {
  const { t } = useTranslation()
  const { trackClientAction } = useAnalytics()
  const swipeCount = useRef(0)
  const beginAt = (id: string, jumps: number) => ({ position: id, reachedIds: [id], jumps })
  const [{ position, reachedIds, jumps }, setState] = useState(() => beginAt(selectedMapObjectId, 0))
  // If another object is selected on the map, the carousel starts again at its card.
  if (position !== selectedMapObjectId) setState(beginAt(selectedMapObjectId, jumps + 1))

  const leafTo = (index: number) => {
    const id = mapObjectIds[index]!
    swipeCount.current++
    void trackClientAction('MapObjectSwipe', {
      dropId: id,
      mapObjectsCountNum: mapObjectIds.length,
      swipeCountNum: swipeCount.current,
    })
    setState({ position: id, reachedIds: union(reachedIds, [id]), jumps })
    selectMapObject(id, mapObjectIds)
  }
  return (
    <div className={styles.carousel}>
      <CardCarousel
        key={jumps}
        initialCardIndex={mapObjectIds.indexOf(selectedMapObjectId)}
        showPaginationControls={false}
        // On a wide screen, a part of the next card is visible. A click on it moves there.
        carouselOptions={{ slideToClickedSlide: true }}
        handleSlideChange={leafTo}
      >
        {mapObjectIds.map((id, index) => {
          const isReached = reachedIds.includes(id)
          return (
            <article
              key={id}
              aria-label={t('CARD_OF_TOTAL', { card: index + 1, total: mapObjectIds.length })}
              // The carousel moves to a card that gets the focus. A placeholder contains nothing else that could get
              // it.
              tabIndex={isReached ? -1 : 0}
              className={styles.slide}
            >
              {isReached ? (
                <MapObjectPreviewCardQR mapObjectId={id} isSelected={id === selectedMapObjectId} />
              ) : (
                <MapObjectPreviewCardSkeleton mapObjectId={id} />
              )}
            </article>
          )
        })}
      </CardCarousel>
    </div>
  )
}
