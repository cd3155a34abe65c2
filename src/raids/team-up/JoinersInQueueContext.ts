import { createContext, useContext } from 'react'

interface JoinersInQueue {
  /** How many people wait for a raid near the person. Null until the backend has said so. */
  joinersInQueueByRadius: number | null
  updateJoinersInQueueByRadius(count: number): void
}

export const JoinersInQueueContext = createContext<JoinersInQueue>({
  joinersInQueueByRadius: null,
  updateJoinersInQueueByRadius: () => {},
})

export const useJoinersInQueue = (): JoinersInQueue => useContext(JoinersInQueueContext)
