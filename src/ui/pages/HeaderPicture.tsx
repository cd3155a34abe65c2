import { type ReactNode, useContext } from 'react'
import { createPortal } from 'react-dom'
import { HeaderPlacesContext } from './HeaderPlacesContext'

/** Draws whom the page is about right before its title, from anywhere in the pane's content. Only a header shows it. */
export function HeaderPicture({ children }: { children: ReactNode }) {
  const picture = useContext(HeaderPlacesContext)?.picture
  return picture && createPortal(children, picture)
}
