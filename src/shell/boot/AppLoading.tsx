import { useEffect, useState } from 'react'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { APP_TIMINGS } from './APP_TIMINGS'
import { TakingAWhileView } from './TakingAWhileView'

/** Stands in for the signed-in app until its code and data are there. Players need not wait for them in vain. */
export function AppLoading() {
  const [isTakingAWhile, setIsTakingAWhile] = useState(false)
  useEffect(() => {
    const slowness = setTimeout(() => setIsTakingAWhile(true), APP_TIMINGS.takingAWhileMS)
    return () => clearTimeout(slowness)
  }, [])
  return isTakingAWhile ? <TakingAWhileView /> : <UIDelayedSpinner />
}
