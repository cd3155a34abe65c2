import { type ReactNode, useContext } from 'react'
import { createPortal } from 'react-dom'
import { HeaderPlacesContext } from './HeaderPlacesContext'

/** Like `HeaderEnd`, but before the title, after the back button. */
export function HeaderStart({ children }: { children: ReactNode }) {
  const places = useContext(HeaderPlacesContext)
  return places ? places.start && createPortal(children, places.start) : children
}
