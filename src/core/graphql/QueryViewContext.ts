import { createContext, useContext } from 'react'
import type { HoleFiller } from './HoleFiller'

interface QueryViewControls {
  refresh(): Promise<boolean>
  /** Outside of query views nobody fills holes. */
  filler?: HoleFiller
}

export const QueryViewContext = createContext<QueryViewControls>({ refresh: async () => false })

/**
 * Gives the function by which anything on a page lets the page's query ask the network again. What is on screen
 * stays there meanwhile, and also when no data comes. The promise never fails: it says whether new data came.
 */
export const useRefresh = (): (() => Promise<boolean>) => useContext(QueryViewContext).refresh
