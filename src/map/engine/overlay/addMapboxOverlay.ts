import { MapLibreOverlay } from '@deck.gl/maplibre'
import type { Map as MapLibreMap } from 'maplibre-gl'
import type { MapAdapter } from '../providers/MapAdapter'
import { createOverlayFrames } from './createOverlayFrames'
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
  const { releaseDevice, ...deviceProps } = holdDevice()
  const { frameProps, start, stop } = createOverlayFrames(adapter, startDrawing, onAfterRender)
  const overlay = new MapLibreOverlay({
    layers: [],
    interleaved: false,
    ...deviceProps,
    ...frameProps,
  })
  // Added by hand: as a control of the map, the canvas would cover the markers and the buttons.
  const drawing = overlay.onAdd(map)
  map.getCanvas().after(drawing)
  return {
    draw: start((layers) => overlay.setProps({ layers })),
    remove() {
      stop()
      overlay.onRemove(map)
      drawing.remove()
      releaseDevice()
    },
  }
}
