import { type ComponentProps, useEffect, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'

const PeopleMap = lazyPart(() => import('@/map/people/PeopleMap'), UIDelayedSpinner)

const MAP_DELAY_MS = 200

/** Loading a map keeps the phone busy, so it waits until the pane around it has slid in. */
export function LatePeopleMap(props: ComponentProps<typeof PeopleMap>) {
  const [isReady, setIsReady] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setIsReady, MAP_DELAY_MS, true)
    return () => clearTimeout(timer)
  }, [])
  return isReady && <PeopleMap {...props} />
}
