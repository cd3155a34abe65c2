import { useEffect } from 'react'
import { useMapPage } from '../../MapPageContext'
import { MapObjectCarousel } from '../../objects/cards/frame/MapObjectCarousel'
import { MapObjectPreviewCardQR } from '../../objects/cards/frame/MapObjectPreviewCardQR'

interface Props {
  mapObjectId: string
  /** The object is one of several at the same place. */
  isInGroup: boolean
}

/** The card of the selected object. For an object that is not in the same group, give it a new `key`. */
export default function SelectedCard({ mapObjectId, isInGroup }: Props) {
  const { groupedMapObjectIds, selectMapObject, cardRef } = useMapPage()
  // Somebody with a keyboard may have been faster than this code. The focus then waits at the card's place.
  useEffect(() => {
    const place = cardRef.current
    if (place === document.activeElement) place?.querySelector('section')?.focus({ preventScroll: true })
  }, [cardRef])
  return isInGroup ? (
    <MapObjectCarousel
      mapObjectIds={groupedMapObjectIds}
      selectedMapObjectId={mapObjectId}
      selectMapObject={selectMapObject}
    />
  ) : (
    <MapObjectPreviewCardQR mapObjectId={mapObjectId} />
  )
}
