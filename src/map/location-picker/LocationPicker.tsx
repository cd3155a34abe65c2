import type { PickedLocation } from './PickedLocation'

interface Props {
  title: string
  /** Where the map begins; where the device is, without it. */
  initialLocation?: PickedLocation
  onClickBack: () => void
  onSave: (location: PickedLocation) => void
}

/** A map on which a person chooses a place. */
export default function LocationPicker(_props: Props) {
  return null
}
