import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { LatLng } from '@/core/geo/LatLng'
import { fetchLocationLabel } from '../place-names/fetchLocationLabel'

/** Waits this long after a tap, since people tap several times in a row to find the right spot. */
const QUIET_MS = 250

/** The name of the place; empty if it has none, and undefined while it is loading. */
export function useTappedPlaceName(place: LatLng | undefined): string | undefined {
  const environment = useRelayEnvironment()
  const [answer, setAnswer] = useState<{ place: LatLng; name: string }>()
  useEffect(() => {
    if (!place) return
    let isOutdated = false
    const timer = setTimeout(async () => {
      const name = await fetchLocationLabel(environment, place)
      if (!isOutdated) setAnswer({ place, name })
    }, QUIET_MS)
    return () => {
      isOutdated = true
      clearTimeout(timer)
    }
  }, [environment, place])
  return answer?.place === place ? answer?.name : undefined
}
