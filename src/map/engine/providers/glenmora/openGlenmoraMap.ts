import { AppConfig } from '@/core/config/AppConfig'
import tileWorkerUrl from '@/glenmora-maps/tile-worker/tileWorker?worker&url'
import { listenToGestures, listenToTaps } from '../../glenmora/gestures/listenToGestures'
import { SceneView } from '../../glenmora/scene/SceneView'
import { setInternalConfig } from '../../glenmora/tiles/mapLibraryConfig'
import { fetchMapSettings } from '../../glenmora/tiles/mapSettings'
import type { OpenMap } from '../MapAdapter'
import { MarkerPane } from '../MarkerPane'
import { GlenmoraMapAdapter } from './GlenmoraMapAdapter'
import { watchContext } from './watchContext'

setInternalConfig({
  workerUrl: tileWorkerUrl,
  serverOptions: {
    url: AppConfig.get('QUILLMAR_APP_MAPTILE_URL'),
    getAuth: async () => AppConfig.get('QUILLMAR_APP_MAPTILE_AUTH_KEY'),
    payload: JSON.stringify({ arbelon_module_version: 1 }),
  },
})

/** The ground and its markers. Gestures on it move the map, but not those on the controls and cards above it. */
function createStage(element: HTMLElement): HTMLElement {
  const stage = document.createElement('div')
  // With `overflow:hidden`, focusing a marker beyond the edge would scroll the markers away from their places.
  stage.style.cssText = 'position:absolute;inset:0;overflow:clip;isolation:isolate'
  element.append(stage)
  return stage
}

/** Fails without the tile service, or if the browser has no WebGL. */
export const openGlenmoraMap: OpenMap = async (element, options, events) => {
  await fetchMapSettings()
  const { center, zoom, tilt = 0, isFixed = false } = options
  const stage = createStage(element)
  const view = new SceneView(stage, center, zoom, tilt)
  const markers = new MarkerPane(stage, {
    getCenter: view.getCenter,
    getZoom: view.getZoom,
    project: (place) => view.project(place),
    isFlat: !tilt,
  })
  view.drawListeners.add(() => markers.follow())
  const map = new GlenmoraMapAdapter(element, view, markers, options, events, () => {
    stopListening()
    stopWatching()
    resizing.disconnect()
    view.end()
    stage.remove()
  })
  const stopListening = isFixed ? listenToTaps(stage, map) : listenToGestures(stage, map)
  const stopWatching = watchContext(view.renderer.domElement, events.onLost)
  map.moveCamera({ center, zoom })
  const resizing = new ResizeObserver(map.resize)
  resizing.observe(stage)
  return map
}
