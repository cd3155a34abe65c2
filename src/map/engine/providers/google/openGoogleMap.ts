import type { OpenMap } from '../MapAdapter'
import { GOOGLE_MAP_STYLES } from './GOOGLE_MAP_STYLES'
import { GoogleMapAdapter } from './GoogleMapAdapter'
import { loadGoogleMaps } from './loadGoogleMaps'

/** The limits for moving the map: beyond them it is empty. */
const WORLD = { north: 85, south: -85, west: -180, east: 180 }

export const openGoogleMap: OpenMap = async (element, { isFixed, ...options }, events) => {
  const maps = await loadGoogleMaps()
  const map = new maps.Map(element, {
    ...options,
    styles: options.mapId ? undefined : GOOGLE_MAP_STYLES,
    disableDefaultUI: true,
    clickableIcons: false,
    keyboardShortcuts: false,
    gestureHandling: isFixed ? 'none' : 'greedy',
    restriction: { latLngBounds: WORLD },
  })
  // Until this event, the map has no bounds to read. Its tiles load later.
  await new Promise<void>((resolve) => maps.event.addListenerOnce(map, 'bounds_changed', () => resolve()))
  map.addListener('idle', events.onIdle)
  map.addListener('zoom_changed', events.onZoomChanged)
  map.addListener('dragstart', events.onDragStart)
  map.addListener('click', ({ latLng }: google.maps.MapMouseEvent) => {
    if (latLng) events.onClick(latLng.toJSON())
  })
  return new GoogleMapAdapter(maps, map)
}
