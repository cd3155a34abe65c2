import { createContext, useContext } from 'react'

export interface IntersectionViewport {
  /** Null outside such a viewport, and before it is in the page. */
  getNearestDefinedViewport(): Element | null
}

export const IntersectionViewportContext = createContext<IntersectionViewport>({
  getNearestDefinedViewport: () => null,
})

/** The scrolling area in which a component comes into view. */
export const useIntersectionViewport = (): IntersectionViewport => useContext(IntersectionViewportContext)
