import { useEffect, useEffectEvent } from 'react'
import { TimeMs } from './TimeMs'

const DEFAULT_INTERVAL_MS = 10 * TimeMs.SECOND

interface Props {
  pollingFn: () => unknown
  intervalTimeMs?: number
}

/**
 * Calls a function repeatedly while it is mounted, for the first time after one interval. A slow call does not delay
 * the next one. The function has to handle its own errors.
 */
export function Poller({ pollingFn, intervalTimeMs }: Props) {
  const poll = useEffectEvent(() => pollingFn())
  const getInterval = useEffectEvent(() => intervalTimeMs || DEFAULT_INTERVAL_MS)

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    const wait = () => {
      timer = setTimeout(() => {
        poll()
        wait()
      }, getInterval())
    }
    wait()
    return () => clearTimeout(timer)
  }, [])
  return null
}
