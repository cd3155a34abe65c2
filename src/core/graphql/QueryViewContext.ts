import { createContext, useCallback, useContext, useState } from 'react'

export interface RefreshOptions {
  /** With `false`, a response from the last minute may come from the cache. */
  force?: boolean
  /** Keeps all loaded pages of the lists. Otherwise each list begins again with its first page. */
  keepsPages?: boolean
}

type PageOutcome = 'loaded' | 'failed' | 'waited'

export interface QueryViewControls {
  refresh(options?: RefreshOptions): Promise<boolean>
  /** When the query was last sent, by `performance.now()`. The data may lack later changes. */
  getSentAt(): number
  /**
   * Loads the items after the cursor and adds them to the list. Never rejects. "waited" means that it loaded nothing,
   * but waited for another request that may have changed where the list ends.
   */
  loadAfter(cursor: string): Promise<PageOutcome>
}

export const QueryViewContext = createContext<QueryViewControls>({
  refresh: async () => false,
  getSentAt: () => Infinity,
  loadAfter: async () => 'failed',
})

/**
 * Returns a function with which anything on a page can refresh the page's query. What is on screen stays there
 * until the new data comes, or if none does. The promise never rejects: it resolves to whether new data came.
 */
export const useRefresh = (): QueryViewControls['refresh'] => useContext(QueryViewContext).refresh

/**
 * Returns the function that loads a list's next page. `waits` goes up each time that it has only waited for another
 * request: whoever still needs the page should then ask again. New items appear a little after the promise resolves.
 */
export function useLoadAfter(): [loadAfter: (cursor: string) => Promise<PageOutcome>, waits: number] {
  const { loadAfter } = useContext(QueryViewContext)
  const [waits, setWaits] = useState(0)
  const load = useCallback(
    async (cursor: string) => {
      const outcome = await loadAfter(cursor)
      if (outcome === 'waited') setWaits((count) => count + 1)
      return outcome
    },
    [loadAfter],
  )
  return [load, waits]
}
