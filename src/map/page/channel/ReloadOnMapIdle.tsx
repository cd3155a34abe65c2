import { throttle } from 'es-toolkit'
import { useEffect, useState } from 'react'
import { TimeMs } from '@/core/time/TimeMs'
import { useMapEvent } from '../root/MapPageContext'

/** After a failure, asks again when the map has been moved or the device is online again, but not too often. */
export function ReloadOnMapIdle({ reload }: { reload: () => void }) {
  const [reloadSoon] = useState(() => throttle(reload, 3 * TimeMs.SECOND, { edges: ['leading'] }))
  useMapEvent('idle', reloadSoon)
  useEffect(() => {
    window.addEventListener('online', reloadSoon)
    return () => window.removeEventListener('online', reloadSoon)
  }, [reloadSoon])
  return null
}
