import { useEffect, useEffectEvent, useRef } from 'react'
import { useRouter } from '@/core/navigation/useRouter'
import { useMapInstance } from '../../engine/MapInstanceContext'
import type { Camera } from '../../engine/providers/MapAdapter'
import { useMapPage } from '../../MapPageContext'
import { readMapPosition } from './readMapPosition'

/** Moves the map when the page's address changes to another place, by a link or by going back or forward. */
export function FollowAddress() {
  const { search } = useRouter().location
  const { map, setAutoCentering } = useMapInstance()
  const { getViewport } = useMapPage()
  const { center, zoom } = readMapPosition(search)
  const { lat, lng } = center ?? {}

  /** Where the address has led while the map was loading. */
  const missed = useRef<Camera>(undefined)
  const follow = useEffectEvent(() => {
    const shown = getViewport()?.center
    // The map is there already: it wrote this position into the address itself.
    if (!center || !shown || (shown.lat === lat && shown.lng === lng)) return
    setAutoCentering(false)
    if (map) map.moveCamera({ center, zoom })
    else missed.current = { center, zoom }
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: only runs when the address names another place
  useEffect(() => follow(), [lat, lng])
  useEffect(() => {
    if (!map || !missed.current) return
    map.moveCamera(missed.current)
    missed.current = undefined
  }, [map])
  return null
}
