import { type ComponentPropsWithoutRef, useMemo, useRef } from 'react'
import { IntersectionViewportContext } from './IntersectionViewportContext'

/** A scrolling area, such as a feed, in which the observers inside it notice what comes into view. */
export function IntersectionViewportProvider(props: ComponentPropsWithoutRef<'div'>) {
  const area = useRef<HTMLDivElement>(null)
  const viewport = useMemo(() => ({ getNearestDefinedViewport: () => area.current }), [])
  return (
    <IntersectionViewportContext value={viewport}>
      <div {...props} ref={area} />
    </IntersectionViewportContext>
  )
}
