import { type ReactNode, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { HeaderEndContext } from '../pages/HeaderEndContext'

/**
 * Draws its children over the whole app, wherever the component stands. They come one render later: a dialog that
 * opens together with the one around it is then the newer of the two.
 */
export function AppRootPortal({ children }: { children: ReactNode }) {
  const [hasMounted, setHasMounted] = useState(false)
  useLayoutEffect(() => setHasMounted(true), [])
  // What lies over a page has no part in the page's header.
  return (
    hasMounted &&
    createPortal(<HeaderEndContext value={undefined}>{children}</HeaderEndContext>, document.body)
  )
}
