import { useState, useSyncExternalStore } from 'react'
import { countNetworkRecoveries, onNetworkRecovery } from '@/core/http/networkRecoveries'

/**
 * Whether a picture has failed, and the function to report that. It gets another chance when `src` changes, and when
 * the network comes back, since it may have failed without one.
 */
export function usePictureFailure(src?: unknown): [hasFailed: boolean, fail: () => void] {
  const [attempt, setAttempt] = useState({ src, failedAfter: Infinity })
  if (attempt.src !== src) setAttempt({ src, failedAfter: Infinity })
  const isNetworkBack = useSyncExternalStore(
    onNetworkRecovery,
    () => countNetworkRecoveries() > attempt.failedAfter,
  )
  const fail = () => setAttempt({ src, failedAfter: countNetworkRecoveries() })
  return [attempt.failedAfter < Infinity && !isNetworkBack, fail]
}
