import { MapLibreOverlay } from '@deck.gl/maplibre'
import type { Map as MapLibreMap } from 'maplibre-gl'
import type { MapAdapter } from '../providers/MapAdapter'
import type { DeckOverlay } from './DeckOverlay'
import { holdDevice } from './holdDevice'
import { startDrawing } from './startDrawing'

/** The layers have a canvas of their own over the map's: drawn among its layers, thousands of dots cost it every frame. */
export function addMapboxOverlay(adapter: MapAdapter): DeckOverlay {
  const map = adapter.getInstance() as MapLibreMap
  const { onDeviceInitialized, releaseDevice } = holdDevice()
  const overlay = new MapLibreOverlay({ layers: [], interleaved: false, onDeviceInitialized })
  // As one of the map's controls, it would lie over the markers and the buttons.
  const drawing = overlay.onAdd(map)
  map.getCanvas().after(drawing)
  const { draw, stop } = startDrawing(adapter, (layers) => overlay.setProps({ layers }))
  return {
    draw,
    remove() {
      stop()
      overlay.onRemove(map)
      drawing.remove()
      releaseDevice()
    },
  }
}
