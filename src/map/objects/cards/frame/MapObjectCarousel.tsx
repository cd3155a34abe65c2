import { MapObjectPreviewCardQR } from './MapObjectPreviewCardQR'

interface Props {
  /** Of objects that share a place. */
  mapObjectIds: readonly string[]
  selectedMapObjectId: string
  selectMapObject: (id: string, groupedIds: readonly string[]) => void
}

/** The cards of several things, to swipe through. */
export const MapObjectCarousel = ({ selectedMapObjectId }: Props) => (
  <MapObjectPreviewCardQR key={selectedMapObjectId} mapObjectId={selectedMapObjectId} />
)
