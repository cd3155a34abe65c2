import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { useMapEvent, useMapPage } from '../../MapPageContext'
import { AnimatedCardHeight } from '../../objects/cards/frame/AnimatedCardHeight'
import { CardFailure } from '../../objects/cards/frame/CardFailure'
import { ClubPreviewCard, PostPreviewCard } from '../../objects/cards/frame/lazyCards'
import { LazySelectedCard } from './LazySelectedCard'
import { useKeyboardForCard } from './useKeyboardForCard'

/** The card of the selected object, in a carousel if others share its place. The phone's back button closes it. */
export function SelectedMapObject() {
  const { selectedMapObjectId } = useMapPage()
  // Preloads the code of the cards once the map has opened, since people will tap on one of its objects.
  useMapEvent('idle', () => {
    for (const part of [LazySelectedCard, PostPreviewCard, ClubPreviewCard, EventDetailsProvider]) {
      part.preload().catch(() => {})
    }
  })
  return selectedMapObjectId && <Card selectedMapObjectId={selectedMapObjectId} />
}

function Card({ selectedMapObjectId }: { selectedMapObjectId: string }) {
  const { groupedMapObjectIds, cardRef, resetMapSelection } = useMapPage()
  const { isInteractive } = useQuillmarPage()
  useKeyboardForCard({ card: cardRef, selectedId: selectedMapObjectId, close: resetMapSelection })
  // The group may be outdated, since a link can select an object outside of it.
  const isInGroup = groupedMapObjectIds.includes(selectedMapObjectId)
  return (
    <AnimatedCardHeight ref={cardRef}>
      <HardwareBackRegistrar
        isActive={isInteractive}
        priority={HARDWARE_BACK_PRIORITIES.appRoot.pages.activityCenter.root}
        onHardwareBack={resetMapSelection}
        followsAddress
      />
      <UIErrorBoundary
        key={isInGroup ? groupedMapObjectIds.join('::') : selectedMapObjectId}
        renderError={(clearError) => <CardFailure isSelected clearError={clearError} />}
      >
        <LazySelectedCard mapObjectId={selectedMapObjectId} isInGroup={isInGroup} />
      </UIErrorBoundary>
    </AnimatedCardHeight>
  )
}
