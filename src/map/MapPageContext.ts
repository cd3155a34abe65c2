import { createContext, type RefObject, useContext, useEffect, useEffectEvent } from 'react'
import { EventEmitter } from '@/core/events/EventEmitter'
import type { MapViewport } from './engine/MapContainer'

export interface MapPage {
  /**
   * "idle": the map has stopped moving. "drag": the person starts to drag it. "zoom": the new zoom level. "click": a
   * tap on the map itself while nothing is selected. "loading": whether requests are running. "failure": a function
   * that repeats the failed request, or undefined once it is no longer needed.
   */
  mapEvents: EventEmitter
  /** The area that the map showed when it last stopped moving, or is going to show when it has loaded. */
  getViewport(): MapViewport | undefined
  /** The page's address names no place, so the map opens at the device's position. */
  opensAtDevice: boolean
  selectedMapObjectId: string | null
  /** The ids of the objects that share the selected one's place: people can swipe through their cards. */
  groupedMapObjectIds: readonly string[]
  /** The element that holds the card of the selected object. */
  cardRef: RefObject<HTMLDivElement | null>
  selectMapObject(id: string, groupedIds?: readonly string[]): void
  resetMapSelection(): void
}

export const MapPageContext = createContext<MapPage>({
  mapEvents: new EventEmitter(),
  getViewport: () => undefined,
  opensAtDevice: false,
  selectedMapObjectId: null,
  groupedMapObjectIds: [],
  cardRef: { current: null },
  selectMapObject: () => {},
  resetMapSelection: () => {},
})

/** The state and events that all parts of the map page share. */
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
