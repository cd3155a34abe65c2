import { type ReactNode, useContext } from 'react'
import { createPortal } from 'react-dom'
import { HeaderPlacesContext } from './HeaderPlacesContext'

interface Props {
  /** Hides what else stands there meanwhile. */
  isAlone?: boolean
  children: ReactNode
}

/**
 * Draws a button at the end of the header that stands above, from anywhere in the pane's content:
 *
 *     <HeaderEnd>
 *       <UIIconButton icon={add} aria-label={t('CREATE')} onClick={create} />
 *     </HeaderEnd>
 *
 * It comes and goes with the content. In a pane without a header, it stays in the content.
 */
export function HeaderEnd({ children, isAlone }: Props) {
  const places = useContext(HeaderPlacesContext)
  const content = isAlone ? <div data-header-end="alone">{children}</div> : children
  return places ? places.end && createPortal(content, places.end) : content
}
