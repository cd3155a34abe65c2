import { type PropsWithChildren, useMemo, useState } from 'react'
import { JoinersInQueueContext } from './JoinersInQueueContext'

/** Keeps the number that whoever has asked last has learned. */
export function JoinersInQueueProvider({ children }: PropsWithChildren) {
  const [joinersInQueueByRadius, updateJoinersInQueueByRadius] = useState<number | null>(null)
  const value = useMemo(
    () => ({ joinersInQueueByRadius, updateJoinersInQueueByRadius }),
    [joinersInQueueByRadius],
  )
  return <JoinersInQueueContext value={value}>{children}</JoinersInQueueContext>
}
