import { type PropsWithChildren, useMemo, useState } from 'react'
import { JoinersInQueueContext } from './JoinersInQueueContext'

/** Holds the latest number, whichever component has asked for it. */
export function JoinersInQueueProvider({ children }: PropsWithChildren) {
  const [joinersInQueueByRadius, updateJoinersInQueueByRadius] = useState<number | null>(null)
  const value = useMemo(
    () => ({ joinersInQueueByRadius, updateJoinersInQueueByRadius }),
    [joinersInQueueByRadius],
  )
  return <JoinersInQueueContext value={value}>{children}</JoinersInQueueContext>
}
