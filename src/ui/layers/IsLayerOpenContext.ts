import { createContext, useContext } from 'react'

export const IsLayerOpenContext = createContext(true)

/** Whether the layer around is open, if there is one: what has opened in it leaves with it. */
export const useIsLayerOpen = (): boolean => useContext(IsLayerOpenContext)
