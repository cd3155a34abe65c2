import { createContext, type ReactNode } from 'react'

export interface QueryFallbacks {
  /** Stands in for a page until its data is there. */
  loading: ReactNode
  /** Stands in for a page whose data did not come. */
  failure: (retry: () => void, failure: Error) => ReactNode
}

/** What query views show in place of their content. The app fills it with the kit's spinner and error panel. */
export const QueryFallbackContext = createContext<QueryFallbacks>({
  loading: null,
  failure: (retry) => (
    <button type="button" onClick={retry}>
      Retry
    </button>
  ),
})
