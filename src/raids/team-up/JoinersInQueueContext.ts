import { createContext, useContext } from 'react'

interface JoinersInQueue {
  /** How many people near the person are waiting for a raid. Null until the backend has said so. */
  joinersInQueueByRadius: number | null
  updateJoinersInQueueByRadius(count: number): void
}

export const JoinersInQueueContext = createContext<JoinersInQueue>({
  joinersInQueueByRadius: null,
  updateJoinersInQueueByRadius: () => {},
})

export const useJoinersInQueue = (): JoinersInQueue => useContext(JoinersInQueueContext)
