import { createContext } from 'react'

/**
 * Tells how high the layer around lies at the moment: the page itself is at 0. Undefined in a layer that is on its way
 * out, where nothing answers any more.
 */
export const LayerLevelContext = createContext<() => number | undefined>(() => 0)
