import { createContext, useContext } from 'react'

interface QueryViewControls {
  refresh(): Promise<boolean>
  /**
   * Reads again what other operations have left out of the data. `isAwaited` says that something can't be drawn
   * before. There is nothing to wait for outside of query views.
   */
  fillHoles(isAwaited: boolean): Promise<boolean> | undefined
}

export const QueryViewContext = createContext<QueryViewControls>({
  refresh: async () => false,
  fillHoles: () => undefined,
})

/**
 * Gives the function by which anything on a page lets the page's query ask the network again. What is on screen
 * stays there meanwhile, and also when no data comes. The promise never fails: it says whether new data came.
 */
export const useRefresh = (): (() => Promise<boolean>) => useContext(QueryViewContext).refresh
