import { createContext } from 'react'

/**
 * Returns the level of the layer around a component: 0 is the page itself, and higher layers lie on top. Undefined
 * while the layer is closing, when nothing in it handles back presses any more.
 */
export const LayerLevelContext = createContext<() => number | undefined>(() => 0)
