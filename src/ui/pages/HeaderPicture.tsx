import { type ReactNode, useContext } from 'react'
import { createPortal } from 'react-dom'
import { HeaderPlacesContext } from './HeaderPlacesContext'

/** Shows whom the page is about, right before its title, from anywhere in the pane's content. Needs a header. */
export function HeaderPicture({ children }: { children: ReactNode }) {
  const picture = useContext(HeaderPlacesContext)?.picture
  return picture && createPortal(children, picture)
}
