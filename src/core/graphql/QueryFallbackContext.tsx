import { createContext, type ReactNode } from 'react'

export interface QueryFallbacks {
  /** Shown in place of a page until its data is there. */
  loading: ReactNode
  /** Shown in place of a page whose data could not be loaded. */
  failure: (retry: () => void, failure: Error) => ReactNode
}

/** What query views show in place of their content. The app supplies the kit's spinner and error panel. */
export const QueryFallbackContext = createContext<QueryFallbacks>({
  loading: null,
  failure: (retry) => (
    <button type="button" onClick={retry}>
      Retry
    </button>
  ),
})
