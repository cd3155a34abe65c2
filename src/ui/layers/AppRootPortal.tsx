import { type ReactNode, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { HeaderPlacesContext } from '../pages/HeaderPlacesContext'

/**
 * Renders its children over the whole app, wherever the component is. They mount one render later, so that a dialog
 * inside another one is on top if both open at once.
 */
export function AppRootPortal({ children }: { children: ReactNode }) {
  const [hasMounted, setHasMounted] = useState(false)
  useLayoutEffect(() => setHasMounted(true), [])
  // A `HeaderEnd` in a dialog must not draw into the header of the page beneath.
  return (
    hasMounted &&
    createPortal(<HeaderPlacesContext value={undefined}>{children}</HeaderPlacesContext>, document.body)
  )
}
