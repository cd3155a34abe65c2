import { GoogleMapsOverlay } from '@deck.gl/google-maps'
import type { MapAdapter } from '../providers/MapAdapter'
import type { DeckOverlay, StartDrawing } from './DeckOverlay'
import { holdDevice } from './holdDevice'

/** The canvas covers the whole map, and touches go through it. */
const STYLE = { inset: '0px', 'pointer-events': 'none', 'z-index': '1' } as Partial<CSSStyleDeclaration>

export function addGoogleOverlay<Content>(
  map: MapAdapter,
  startDrawing: StartDrawing<Content>,
  onAfterRender: () => void,
): DeckOverlay<Content> {
  const { releaseDevice, ...deviceProps } = holdDevice(map.getDiv())
  const overlay = new GoogleMapsOverlay({
    layers: [],
    useDevicePixels: true,
    interleaved: false,
    style: STYLE,
    ...deviceProps,
    onAfterRender,
  })
  overlay.setMap(map.getInstance() as google.maps.Map)
  const { draw, stop } = startDrawing(map, (layers) => overlay.setProps({ layers }))
  return {
    draw,
    remove() {
      stop()
      overlay.finalize()
      releaseDevice()
    },
  }
}
