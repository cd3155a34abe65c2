import { type ReactNode, useEffect, useState } from 'react'
import { createPortal } from 'react-dom'

interface Props {
  /** The id of the element that the children are drawn in. */
  portalId: string
  children: ReactNode
}

/** Renders its children elsewhere in the page, or nothing while that place is missing. */
export function UIPortal({ portalId, children }: Props) {
  const [, setHasMounted] = useState(false)
  // Renders once more, because the element may be mounted together with this component.
  useEffect(() => setHasMounted(true), [])
  const place = document.getElementById(portalId)
  return place && createPortal(children, place)
}
