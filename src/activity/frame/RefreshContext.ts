import { createContext, type RefObject, useContext, useEffect } from 'react'

/** Returns a promise that settles when new data has arrived or the request has failed. */
type Refresh = () => unknown

export const RefreshContext = createContext<RefObject<Refresh | undefined>>({ current: undefined })

/** Sets what a pull to refresh does in the list of activities, while the component is mounted. */
export function useRefreshOnPull(refresh: Refresh): void {
  const latest = useContext(RefreshContext)
  useEffect(() => {
    latest.current = refresh
    return () => {
      latest.current = undefined
    }
  }, [latest, refresh])
}
