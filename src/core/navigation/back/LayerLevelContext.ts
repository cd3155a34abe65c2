import { createContext } from 'react'

/**
 * Gives the level of the layer around a component: 0 is the page itself, and higher layers lie on top. Undefined while
 * the layer is closing: nothing in it answers back presses any more.
 */
export const LayerLevelContext = createContext<() => number | undefined>(() => 0)
