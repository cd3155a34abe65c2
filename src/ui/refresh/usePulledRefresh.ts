import { useCallback, useEffect, useLayoutEffect, useRef } from 'react'
import { hapticImpact } from '@/core/device/hapticImpact'
import { logError } from '@/core/reporting/logError'
import { delay } from '@/core/time/timeout'

/** How long the spinner stays after the new data has arrived, so that people notice a quick refresh as well. */
const REST_MS = 500

/**
 * Returns the `onRefresh` of a `PullToRefresh`: it calls `refresh`, shows the spinner and vibrates. The function never
 * changes, but always uses the latest arguments. After unmounting, the spinner and the vibration are left out.
 */
export function usePulledRefresh(
  refresh: () => Promise<unknown>,
  setRefreshSpinner: (isShown: boolean) => void,
): () => Promise<void> {
  const given = useRef({ refresh, setRefreshSpinner })
  const latestRun = useRef(0)
  useLayoutEffect(() => {
    given.current = { refresh, setRefreshSpinner }
  })
  useEffect(
    () => () => {
      latestRun.current += 1
      given.current.setRefreshSpinner(false)
    },
    [],
  )

  return useCallback(async () => {
    latestRun.current += 1
    const run = latestRun.current
    hapticImpact('LIGHT')
    given.current.setRefreshSpinner(true)
    try {
      await given.current.refresh()
    } catch (error) {
      logError('refresh', 'onRefresh', 'usePulledRefresh', error)
    }
    await delay(REST_MS)
    // A newer refresh has begun, and hides the spinner when it is done.
    if (run !== latestRun.current) return
    hapticImpact('MEDIUM')
    given.current.setRefreshSpinner(false)
  }, [])
}
