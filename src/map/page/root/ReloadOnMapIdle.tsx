import { throttle } from 'es-toolkit'
import { useState } from 'react'
import { TimeMs } from '@/core/time/TimeMs'
import { useMapEvent } from '../../MapPageContext'

/** Calls `reload`, if there is one, when the map has stopped moving, but not too often. */
export function ReloadOnMapIdle({ reload }: { reload: (() => void) | undefined }) {
  const [run] = useState(() =>
    throttle((reload: () => void) => reload(), 3 * TimeMs.SECOND, { edges: ['leading'] }),
  )
  useMapEvent('idle', () => {
    if (reload) run(reload)
  })
  return null
}
