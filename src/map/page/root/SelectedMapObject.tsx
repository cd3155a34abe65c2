import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { useMapPage } from '@/map/MapPageContext'
import { MapObjectCarousel } from '@/map/objects/cards/frame/MapObjectCarousel'
import { MapObjectPreviewCardQR } from '@/map/objects/cards/frame/MapObjectPreviewCardQR'
import { SteadyHeight } from '@/map/objects/cards/frame/SteadyHeight'
import { useKeyboardForCard } from './useKeyboardForCard'

/** The card of what is selected on the map, among those of what shares its place. The phone's back button closes it. */
export function SelectedMapObject() {
  const { selectedMapObjectId } = useMapPage()
  return selectedMapObjectId && <Card selectedMapObjectId={selectedMapObjectId} />
}

function Card({ selectedMapObjectId }: { selectedMapObjectId: string }) {
  const { groupedMapObjectIds, cardRef, selectMapObject, resetMapSelection } = useMapPage()
  const { isInteractive } = useQuillmarPage()
  useKeyboardForCard({ card: cardRef, selectedId: selectedMapObjectId, close: resetMapSelection })
  // A link may have led from one of them to something else.
  const isInGroup = groupedMapObjectIds.includes(selectedMapObjectId)
  return (
    <SteadyHeight ref={cardRef}>
      <HardwareBackRegistrar
        isActive={isInteractive}
        priority={HARDWARE_BACK_PRIORITIES.appRoot.pages.activityCenter.root}
        onHardwareBack={resetMapSelection}
      />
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
