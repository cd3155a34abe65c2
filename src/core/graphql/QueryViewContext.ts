import { createContext, useContext } from 'react'

interface RefreshOptions {
  /** Without force, a response of the last minute will do. */
  force?: boolean
  /** Lists stay as long as they are. Otherwise they begin anew with their first page. */
  keepsPages?: boolean
}

export interface QueryViewControls {
  refresh(options?: RefreshOptions): Promise<boolean>
  /** Loads what follows the cursor, which then joins the list. Resolves when it is over, also when nothing came. */
  loadAfter(cursor: string): Promise<void>
}

export const QueryViewContext = createContext<QueryViewControls>({
  refresh: async () => false,
  loadAfter: async () => {},
})

/**
 * Gives the function by which anything on a page refreshes the page's query. What is on screen stays there
 * meanwhile, and also when no data comes. The promise never fails: it says whether new data came.
 */
export const useRefresh = (): QueryViewControls['refresh'] => useContext(QueryViewContext).refresh
