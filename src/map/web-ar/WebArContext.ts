import { createContext, useContext } from 'react'

export interface WebAr {
  /** Opens a scene over the map, which the person sees through their camera. Tells them when that can't be. */
  handleViewWebArScene(url: string): void
}

export const WebArContext = createContext<WebAr>({ handleViewWebArScene: () => {} })

export const useWebAr = (): WebAr => useContext(WebArContext)
