import { useEffect } from 'react'
import { useNetworkRecoveries } from '../http/useNetworkRecoveries'
import { TimeMs } from '../time/TimeMs'
import { delay } from '../time/timeout'

/** By then, the surrounding page has loaded. */
const WAIT_MS = 5 * TimeMs.SECOND
/** After this time, a part that has not loaded no longer holds up the others. */
const LIMIT_MS = 20 * TimeMs.SECOND

interface Part {
  preload: () => Promise<unknown>
}

/** Not every browser reveals this. */
const savesData = () => Boolean(Object(Reflect.get(navigator, 'connection')).saveData)

let latest: Promise<unknown> = Promise.resolve()

/**
 * Loads the code of parts before somebody opens them, as the network may be gone by then. They load one after the
 * other, so that what somebody opens in the meantime does not wait for all of them. If the browser says that somebody
 * is saving data, nothing is loaded. A list of parts must be the same one at each render.
 */
export function usePreload(parts: Part | readonly Part[], waitMs = WAIT_MS): void {
  const networkRecoveries = useNetworkRecoveries()
  // biome-ignore lint/correctness/useExhaustiveDependencies: what has failed is tried again when the network is back
  useEffect(() => {
    const timer = setTimeout(() => {
      if (savesData()) return
      for (const { preload } of [parts].flat())
        latest = latest.then(() => Promise.race([preload(), delay(LIMIT_MS)])).catch(() => {})
    }, waitMs)
    return () => clearTimeout(timer)
  }, [parts, waitMs, networkRecoveries])
}
