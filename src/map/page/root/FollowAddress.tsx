import { useEffect, useEffectEvent } from 'react'
import { useRouter } from '@/core/navigation/useRouter'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { useMapPage } from '../../MapPageContext'
import { readMapPosition } from './readMapPosition'

/** Moves the map when a link or a step through the history leads to another place on it. */
export function FollowAddress() {
  const { search } = useRouter().location
  const { map, setAutoCentering } = useMapInstance()
  const { getViewport } = useMapPage()
  const position = readMapPosition(search)
  const { lat, lng } = position?.center ?? {}

  const follow = useEffectEvent(() => {
    const shown = getViewport()?.center
    // The map itself has written where it is.
    if (!position || !shown || (shown.lat === lat && shown.lng === lng)) return
    setAutoCentering(false)
    map?.moveCamera(position)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place counts, not who draws this
  useEffect(() => follow(), [lat, lng])
  return null
}
