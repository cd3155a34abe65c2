import { type PropsWithChildren, useCallback, useMemo, useState } from 'react'
import { ExitInvalidationContext } from './ExitInvalidationContext'

export function ExitInvalidationProvider({ children }: PropsWithChildren) {
  const [lastExitUpdatedAt, setLastExitUpdatedAt] = useState(Date.now)
  // Two changes in the same millisecond need two values, or React would not render after the second.
  const invalidateCurrentExit = useCallback(
    () => setLastExitUpdatedAt((last) => Math.max(Date.now(), last + 1)),
    [],
  )
  const invalidation = useMemo(
    () => ({ lastExitUpdatedAt, invalidateCurrentExit }),
    [lastExitUpdatedAt, invalidateCurrentExit],
  )
  return <ExitInvalidationContext value={invalidation}>{children}</ExitInvalidationContext>
}
