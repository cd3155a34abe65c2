import { useTranslation } from '@/core/i18n/useTranslation'
import { buildMapObjectDeepLink } from '@/core/navigation/deep-links/buildMapObjectDeepLink'
import { useMapPage } from '@/map/MapPageContext'
import { AnimatedCardHeight } from '@/map/objects/cards/frame/AnimatedCardHeight'
import { PlaceCarousel } from '@/map/objects/cards/frame/PlaceCarousel'
import { useKeyboardForCard } from '@/map/page/root/useKeyboardForCard'
import type { PublicMapObject } from '../PublicMapObject'
import { PublicEventCardView } from './PublicEventCardView'
import styles from './PublicMapCards.module.css'
import { PublicParkCardView } from './PublicParkCardView'

const Card = ({ mapObject: { id, event, park } }: { mapObject: PublicMapObject }) => (
  <div className={styles.card}>
    {event && (
      <PublicEventCardView
        publicEvent={event}
        appLink={buildMapObjectDeepLink({ mapObjectId: id, location: event.mapObjectLocation, game: '' })}
      />
    )}
    {park && <PublicParkCardView park={park} />}
  </div>
)

interface Props {
  /** Meetups and parks at one place, whose cards people can browse. */
  mapObjects: readonly PublicMapObject[]
  selectedId: string
}

export function PublicMapCards({ mapObjects, selectedId }: Props) {
  const { t } = useTranslation()
  const { cardRef, selectMapObject, resetMapSelection } = useMapPage()
  useKeyboardForCard({ card: cardRef, selectedId, close: resetMapSelection })
  const [mapObject, ...others] = mapObjects
  return (
    <AnimatedCardHeight ref={cardRef}>
      <section aria-label={t('SELECTED')} tabIndex={-1} className={styles.cards}>
        {others.length ? (
          <PlaceCarousel
            ids={mapObjects.map(({ id }) => id)}
            selectedId={selectedId}
            onSwipe={selectMapObject}
            renderCard={(id) => <Card mapObject={mapObjects.find((mapObject) => mapObject.id === id)!} />}
          />
        ) : (
          mapObject && <Card mapObject={mapObject} />
        )}
      </section>
    </AnimatedCardHeight>
  )
}
