import { createContext, useContext } from 'react'

export interface WebAr {
  /** Opens a scene over the map, which people see through their camera. Shows a message if that isn't possible. */
  handleViewWebArScene(url: string): void
}

export const WebArContext = createContext<WebAr>({ handleViewWebArScene: () => {} })

export const useWebAr = (): WebAr => useContext(WebArContext)
