import { throttle } from 'es-toolkit'
import { useEffect, useEffectEvent, useState } from 'react'
import { TimeMs } from '@/core/time/TimeMs'
import { useMapEvent } from '../../MapPageContext'

/**
 * Calls `reload`, if there is one, when the map has stopped moving or the device is online again, but not too often.
 */
export function ReloadOnMapIdle({ reload }: { reload: (() => void) | undefined }) {
  const [run] = useState(() =>
    throttle((reload: () => void) => reload(), 3 * TimeMs.SECOND, { edges: ['leading'] }),
  )
  const reloadSoon = () => {
    if (reload) run(reload)
  }
  useMapEvent('idle', reloadSoon)
  const reloadOnline = useEffectEvent(reloadSoon)
  useEffect(() => {
    const tryAgain = () => reloadOnline()
    window.addEventListener('online', tryAgain)
    return () => window.removeEventListener('online', tryAgain)
  }, [])
  return null
}
