import { useEffect, useState } from 'react'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { APP_TIMINGS } from './APP_TIMINGS'
import { TakingAWhileView } from './TakingAWhileView'

/** Shown until the signed-in app's code and data are there. After a while, players can go back to their game. */
export function AppLoading() {
  const [isTakingAWhile, setIsTakingAWhile] = useState(false)
  useEffect(() => {
    const slowness = setTimeout(() => setIsTakingAWhile(true), APP_TIMINGS.takingAWhileMS)
    return () => clearTimeout(slowness)
  }, [])
  return isTakingAWhile ? <TakingAWhileView /> : <UIDelayedSpinner />
}
