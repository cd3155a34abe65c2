import { getMapObjectPath } from '@/core/navigation/routes/mapObjectPaths'
import { useNavigate } from '@/core/navigation/useNavigate'

type Coordinate = number | null | undefined

interface PlacedObject {
  id: string | undefined
  location: { readonly latitude: Coordinate; readonly longitude: Coordinate } | null | undefined
  /** A `GameCode`. */
  game?: string | null
}

/** Returns a function that opens the map with the thing selected. A step back leads to the conversation again. */
export function useOpenOnMap() {
  const navigate = useNavigate()
  return ({ id, location, game }: PlacedObject) =>
    navigate(getMapObjectPath(location?.latitude ?? '', location?.longitude ?? '', id, game ?? ''))
}
