import { useEffect } from 'react'
import { TimeMs } from '../time/TimeMs'

/** By then, the page around has loaded. */
const WAIT_MS = 5 * TimeMs.SECOND

interface Part {
  loadAhead: () => Promise<unknown>
}

/** Not every browser tells. */
const savesData = () => Boolean(Object(Reflect.get(navigator, 'connection')).saveData)

let latest: Promise<unknown> = Promise.resolve()

/**
 * Loads the code of parts before somebody opens them: the network may be gone by then. They come one after the other, so
 * that what somebody opens meanwhile does not wait for all of them. People who save data load only what they open.
 */
export function useLoadAhead(parts: Part | readonly Part[], waitMs = WAIT_MS): void {
  useEffect(() => {
    const timer = setTimeout(() => {
      if (savesData()) return
      for (const { loadAhead } of [parts].flat()) latest = latest.then(loadAhead).catch(() => {})
    }, waitMs)
    return () => clearTimeout(timer)
  }, [parts, waitMs])
}
