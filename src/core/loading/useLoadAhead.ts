import { useEffect } from 'react'
import { TimeMs } from '../time/TimeMs'

/** By then, the page around has loaded. */
const WAIT_MS = 5 * TimeMs.SECOND

/** Loads a part's code before somebody opens it: the network may be gone by then. */
export function useLoadAhead({ loadAhead }: { loadAhead: () => Promise<unknown> }): void {
  useEffect(() => {
    const timer = setTimeout(() => loadAhead().catch(() => {}), WAIT_MS)
    return () => clearTimeout(timer)
  }, [loadAhead])
}
