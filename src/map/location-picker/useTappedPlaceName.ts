import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { LatLng } from '@/core/geo/LatLng'
import { fetchLocationLabel } from '../place-names/fetchLocationLabel'

/** A finger that looks for the right spot taps faster. */
const QUIET_MS = 250

/** What the place is called; empty where nobody knows. Undefined until its own answer has come. */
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
