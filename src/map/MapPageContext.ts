import { createContext, type RefObject, useContext, useEffect, useEffectEvent } from 'react'
import { EventEmitter } from '@/core/events/EventEmitter'
import type { MapViewport } from './engine/MapContainer'

export interface MapPage {
  /**
   * "idle" when the map has come to rest, "drag" when somebody begins to move it, "zoom" with the new zoom, "click" for
   * a tap on the bare map while nothing is selected, "loading" with whether more is still to come, "failure" with the way
   * to ask again for what has not come, and without one when that is over.
   */
  mapEvents: EventEmitter
  /** What the map showed when it rested last. */
  getViewport(): MapViewport | undefined
  /** Nobody has asked for another place. */
  beginsAtDevice: boolean
  selectedMapObjectId: string | null
  /** The objects through which somebody can leaf from the selected one. */
  groupedMapObjectIds: readonly string[]
  /** What shows the card of the selected object. */
  cardRef: RefObject<HTMLDivElement | null>
  selectMapObject(id: string, groupedIds?: readonly string[]): void
  resetMapSelection(): void
}

export const MapPageContext = createContext<MapPage>({
  mapEvents: new EventEmitter(),
  getViewport: () => undefined,
  beginsAtDevice: false,
  selectedMapObjectId: null,
  groupedMapObjectIds: [],
  cardRef: { current: null },
  selectMapObject: () => {},
  resetMapSelection: () => {},
})

/** What the parts of the map's page have in common. */
export const useMapPage = (): MapPage => useContext(MapPageContext)

interface MapEventValues {
  idle: undefined
  drag: undefined
  zoom: number
  click: undefined
  loading: boolean
  failure: (() => void) | undefined
}

export function useMapEvent<Name extends keyof MapEventValues>(
  name: Name,
  onEvent: (value: MapEventValues[Name]) => void,
): void {
  const { mapEvents } = useMapPage()
  const handle = useEffectEvent(onEvent)
  useEffect(() => {
    const handler = (value: MapEventValues[Name]) => handle(value)
    mapEvents.on(name, handler)
    return () => mapEvents.off(name, handler)
  }, [mapEvents, name])
}
