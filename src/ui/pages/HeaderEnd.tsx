import { type ReactNode, useContext } from 'react'
import { createPortal } from 'react-dom'
import { HeaderPlacesContext } from './HeaderPlacesContext'

/**
 * Shows a button at the end of the header above, from anywhere in the pane's content:
 *
 *     <HeaderEnd>
 *       <UIIconButton icon={add} aria-label={t('CREATE')} onClick={create} />
 *     </HeaderEnd>
 *
 * It appears and disappears with the content, and hides what the pane itself would show there. In a pane without a
 * header, it stays in the content.
 */
export function HeaderEnd({ children }: { children: ReactNode }) {
  const places = useContext(HeaderPlacesContext)
  return places ? places.end && createPortal(children, places.end) : children
}
