import { createContext, type RefObject, useContext, useEffect } from 'react'

/** Gives a promise that resolves when new data is there, or won't come. */
type Refresh = () => unknown

export const RefreshContext = createContext<RefObject<Refresh | undefined>>({ current: undefined })

/** What a pull of the list of activities does while the component is there. */
export function useRefreshOnPull(refresh: Refresh): void {
  const latest = useContext(RefreshContext)
  useEffect(() => {
    latest.current = refresh
    return () => {
      latest.current = undefined
    }
  }, [latest, refresh])
}
