import { createContext, useCallback, useContext, useState } from 'react'

export interface RefreshOptions {
  /** With `false`, the response cache may answer, with a response of the last minute. */
  force?: boolean
  /** Keeps all loaded pages of the lists. Otherwise each list begins again with its first page. */
  keepsPages?: boolean
}

export interface QueryViewControls {
  refresh(options?: RefreshOptions): Promise<boolean>
  /** When the query was sent last, by `performance.now()`. Later changes may be missing in the data. */
  getSentAt(): number
  /**
   * Loads the items after the cursor and adds them to the list. Never rejects. It may only have waited for a request that
   * may have changed where the list ends.
   */
  loadAfter(cursor: string): Promise<'loaded' | 'failed' | 'waited'>
}

export const QueryViewContext = createContext<QueryViewControls>({
  refresh: async () => false,
  getSentAt: () => Infinity,
  loadAfter: async () => 'failed',
})

/**
 * Gives the function by which anything on a page refreshes the page's query. What is on screen stays there
 * meanwhile, and also when no data comes. The promise never fails: it says whether new data came.
 */
export const useRefresh = (): QueryViewControls['refresh'] => useContext(QueryViewContext).refresh

/**
 * Gives the function that loads a list's next page. `waits` grows each time that it has only waited for another request:
 * whoever still needs the page then asks again. The promise says whether new items have come, which show a little later.
 */
export function useLoadAfter(): [loadAfter: (cursor: string) => Promise<boolean>, waits: number] {
  const { loadAfter } = useContext(QueryViewContext)
  const [waits, setWaits] = useState(0)
  const load = useCallback(
    async (cursor: string) => {
      const outcome = await loadAfter(cursor)
      if (outcome === 'waited') setWaits((count) => count + 1)
      return outcome === 'loaded'
    },
    [loadAfter],
  )
  return [load, waits]
}
