import { union } from 'es-toolkit'
import { type ReactNode, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CardCarousel } from '@/ui/steps/CardCarousel'
import styles from './PlaceCarousel.module.css'

interface Props {
  /** The ids of objects that share a place. For other objects, give the component a new `key`. */
  ids: readonly string[]
  selectedId: string
  onSwipe: (id: string) => void
  /** Draws a card. Until people have swiped to it, a placeholder will do. */
  renderCard: (id: string, isReached: boolean) => ReactNode
}

/** The cards of several objects at one place, of which one is selected. */
export function PlaceCarousel({ ids, selectedId, onSwipe, renderCard }: Props) {
  const { t } = useTranslation()
  const beginAt = (id: string, jumps: number) => ({ position: id, reachedIds: [id], jumps })
  const [{ position, reachedIds, jumps }, setState] = useState(() => beginAt(selectedId, 0))
  // If another object is selected on the map, the carousel starts again at its card.
  if (position !== selectedId) setState(beginAt(selectedId, jumps + 1))

  const swipeTo = (index: number) => {
    const id = ids[index]!
    setState({ position: id, reachedIds: union(reachedIds, [id]), jumps })
    onSwipe(id)
  }
  return (
    <div className={styles.carousel}>
      <CardCarousel
        key={jumps}
        initialCardIndex={ids.indexOf(selectedId)}
        showPaginationControls={false}
        // On a wide screen, a part of the next card is visible. A click on it moves there.
        carouselOptions={{ slideToClickedSlide: true }}
        handleSlideChange={swipeTo}
      >
        {ids.map((id, index) => {
          const isReached = reachedIds.includes(id)
          return (
            <article
              key={id}
              aria-label={t('CARD_OF_TOTAL', { card: index + 1, total: ids.length })}
              // The carousel moves to a card that gets the focus. A placeholder contains nothing else that could get
              // it.
              tabIndex={isReached ? -1 : 0}
              className={styles.slide}
            >
              {renderCard(id, isReached)}
            </article>
          )
        })}
      </CardCarousel>
    </div>
  )
}
