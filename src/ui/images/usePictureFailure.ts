import { useState, useSyncExternalStore } from 'react'
import { countNetworkReturns, onNetworkReturn } from '@/core/http/networkReturns'

/**
 * Whether a picture has failed, and the function to report that. It gets another chance when `src` changes, and when
 * the network comes back, since it may have failed without one.
 */
export function usePictureFailure(src?: unknown): [hasFailed: boolean, fail: () => void] {
  const [attempt, setAttempt] = useState({ src, failedAfter: Infinity })
  if (attempt.src !== src) setAttempt({ src, failedAfter: Infinity })
  const isNetworkBack = useSyncExternalStore(
    onNetworkReturn,
    () => countNetworkReturns() > attempt.failedAfter,
  )
  const fail = () => setAttempt({ src, failedAfter: countNetworkReturns() })
  return [attempt.failedAfter < Infinity && !isNetworkBack, fail]
}
