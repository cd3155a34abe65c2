import { type PropsWithChildren, useContext, useMemo } from 'react'
import { UNSAFE_NavigationContext as NavigationContext, parsePath, type To } from 'react-router'
import { useReadLocation } from './useNavigate'

interface Props extends PropsWithChildren {
  /** Gets the path that something inside wants to go to. Must be the same function at each render. */
  shouldBlock: (pathname: string) => boolean
  /** Called when navigation was refused. Must be the same function at each render. */
  onNavBlocked?: () => void
}

/**
 * Keeps people on some of the app's pages: nothing inside can navigate to others. Steps through the history are
 * allowed, and so is navigation from outside.
 */
export function NavigationBlocker({ shouldBlock, onNavBlocked, children }: Props) {
  const context = useContext(NavigationContext)
  const readLocation = useReadLocation()
  const guarded = useMemo(() => {
    const { navigator } = context
    const guard =
      (go: typeof navigator.push): typeof navigator.push =>
      (to: To, ...rest) => {
        // A query on its own stays on the page.
        const { pathname } = typeof to === 'string' ? parsePath(to) : to
        if (shouldBlock(pathname || readLocation().pathname)) onNavBlocked?.()
        else go(to, ...rest)
      }
    // It inherits the rest, since a copy of the navigator's `location` would never change.
    const own = { push: guard(navigator.push), replace: guard(navigator.replace) }
    return { ...context, navigator: Object.assign(Object.create(navigator) as typeof navigator, own) }
  }, [context, readLocation, shouldBlock, onNavBlocked])
  return <NavigationContext value={guarded}>{children}</NavigationContext>
}
