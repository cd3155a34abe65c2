import { useReducer } from 'react'

/** For components that read the time as they draw: gives what draws them anew. */
export const useRedraw = (): (() => void) => useReducer((count: number) => count + 1, 0)[1]
