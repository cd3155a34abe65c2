import { Deck, type Layer, MapView } from '@deck.gl/core'
import type { SceneView } from '../glenmora/scene/SceneView'
import type { MapAdapter } from '../providers/MapAdapter'
import { createOverlayFrames } from './createOverlayFrames'
import type { DeckOverlay, StartDrawing } from './DeckOverlay'
import { holdDevice } from './holdDevice'

/** Here, the world is 512 pixels wide at zoom 0, not 256. */
const ZOOM_SHIFT = 1

/** The layers get a canvas of their own above the map's, and a camera that stands where the map's does. */
export function addGlenmoraOverlay<Content>(
  map: MapAdapter,
  startDrawing: StartDrawing<Content>,
  onAfterRender: () => void,
): DeckOverlay<Content> {
  const view = map.getInstance() as SceneView
  const canvas = document.createElement('canvas')
  // `inset` alone doesn't stretch a canvas: its size would change with every frame.
  canvas.style.cssText = 'position:absolute;width:100%;height:100%;pointer-events:none'
  view.renderer.domElement.after(canvas)
  const { releaseDevice, ...deviceProps } = holdDevice()
  const { frameProps, start, stop } = createOverlayFrames(map, startDrawing, onAfterRender)
  const getCamera = () => {
    const { lat: latitude, lng: longitude } = view.getCenter()
    return {
      // Without `repeat`, what lies beyond the 180th meridian would be on the other side of the world.
      views: new MapView({ fovy: view.camera.fov, repeat: true }),
      viewState: { latitude, longitude, zoom: view.getZoom() - ZOOM_SHIFT, pitch: view.tilt },
    }
  }
  const deck = new Deck({
    canvas,
    layers: [] as Layer[],
    controller: false,
    ...deviceProps,
    ...frameProps,
    ...getCamera(),
  })
  const follow = () => {
    deck.setProps(getCamera())
    // Otherwise, it would only draw with the next frame, and lag behind the ground.
    deck.redraw()
  }
  view.drawListeners.add(follow)
  return {
    draw: start((layers) => deck.setProps({ layers })),
    remove() {
      stop()
      view.drawListeners.delete(follow)
      deck.finalize()
      canvas.remove()
      releaseDevice()
    },
  }
}
