import { useReducer } from 'react'

/** For components that read the time as they render: returns the function that renders them again. */
export const useRerender = (): (() => void) => useReducer((count: number) => count + 1, 0)[1]
