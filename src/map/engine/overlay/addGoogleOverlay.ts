import { GoogleMapsOverlay } from '@deck.gl/google-maps'
import type { MapAdapter } from '../providers/MapAdapter'
import { createOverlayFrames } from './createOverlayFrames'
import type { DeckOverlay, StartDrawing } from './DeckOverlay'
import { holdDevice } from './holdDevice'

/** The canvas covers the whole map, and touches go through it. */
const STYLE = { inset: '0px', 'pointer-events': 'none', 'z-index': '1' } as Partial<CSSStyleDeclaration>

export function addGoogleOverlay<Content>(
  map: MapAdapter,
  startDrawing: StartDrawing<Content>,
  onAfterRender: () => void,
): DeckOverlay<Content> {
  const { releaseDevice, ...deviceProps } = holdDevice()
  const { frameProps, start, stop } = createOverlayFrames(map, startDrawing, onAfterRender)
  const overlay = new GoogleMapsOverlay({
    layers: [],
    useDevicePixels: true,
    interleaved: false,
    style: STYLE,
    ...deviceProps,
    ...frameProps,
  })
  overlay.setMap(map.getInstance() as google.maps.Map)
  return {
    draw: start((layers) => overlay.setProps({ layers })),
    remove() {
      stop()
      overlay.finalize()
      releaseDevice()
    },
  }
}
