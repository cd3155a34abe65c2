import { MapLibreOverlay } from '@deck.gl/maplibre'
import type { Map as MapLibreMap } from 'maplibre-gl'
import type { MapAdapter } from '../providers/MapAdapter'
import type { DeckOverlay, StartDrawing } from './DeckOverlay'
import { holdDevice } from './holdDevice'

/**
 * The layers get a canvas of their own above the map's. Drawn among the map's layers, thousands of dots would slow down
 * every frame.
 */
export function addMapboxOverlay<Content>(
  adapter: MapAdapter,
  startDrawing: StartDrawing<Content>,
  onAfterRender: () => void,
): DeckOverlay<Content> {
  const map = adapter.getInstance() as MapLibreMap
  const { releaseDevice, ...deviceProps } = holdDevice(adapter.getDiv())
  const overlay = new MapLibreOverlay({
    layers: [],
    interleaved: false,
    ...deviceProps,
    onAfterRender,
  })
  // Added by hand: as a control of the map, the canvas would cover the markers and the buttons.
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
