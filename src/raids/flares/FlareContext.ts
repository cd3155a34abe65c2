import { createContext, useContext } from 'react'
import { EventEmitter } from '@/core/events/EventEmitter'

interface Flares {
  /** Has the map show or hide the countdown of the person's flare. */
  handleFlareUpdate(show: boolean): void
  /** Sends the map "flareUpdate:showTimer" and "flareUpdate:hideTimer". There is only one for the whole app. */
  previewCardEvents: EventEmitter
}

export const FlareContext = createContext<Flares>({
  handleFlareUpdate: () => {},
  previewCardEvents: new EventEmitter(),
})

export const useFlares = (): Flares => useContext(FlareContext)
