import { getScrollParent } from './getScrollParent'
import { IntersectionObserverView, type IntersectionOptions } from './IntersectionObserverView'
import { useIntersectionViewport } from './IntersectionViewportContext'

/** Watches its content inside the nearest `IntersectionViewportProvider`, or else inside whatever scrolls around it. */
export function IntersectionViewportObserver(options: IntersectionOptions) {
  const { getNearestDefinedViewport } = useIntersectionViewport()
  return (
    <IntersectionObserverView
      {...options}
      getViewport={(element) => getNearestDefinedViewport() ?? getScrollParent(element)}
    />
  )
}
