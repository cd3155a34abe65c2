import { useContext, useMemo } from 'react'
import { UNSAFE_NavigationContext as NavigationContext, type To } from 'react-router'

export interface Navigate {
  (to: To, options?: { replace?: boolean; state?: unknown }): void
  /** Steps through the history; negative numbers go back. */
  (steps: number): void
}

/**
 * Goes to an address of the app. The function never changes, and its users don't render again when the
 * address does, as they would with the router's own hook. Paths are absolute; a mere query keeps the path.
 */
export function useNavigate(): Navigate {
  const { navigator } = useContext(NavigationContext)
  return useMemo(
    () =>
      (to: To | number, { replace = false, state }: { replace?: boolean; state?: unknown } = {}) => {
        if (typeof to === 'number') navigator.go(to)
        else if (replace) navigator.replace(to, state)
        else navigator.push(to, state)
      },
    [navigator],
  )
}
