import type { Layer } from '@deck.gl/core'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import type { MapAdapter, MapProvider, Placed } from '../providers/MapAdapter'

interface Drawing<Content> {
  draw(content: Content): void
  /** Called before each frame. While it changes something, the next frame follows at once. */
  animate?(time: number): void
}

/** Turns content into layers, the lowest first, each time there is something new to draw. */
export type StartDrawing<Content> = (map: MapAdapter, show: (layers: Layer[]) => void) => Drawing<Content>

/** Layers that deck.gl draws over a map with WebGL. */
export interface DeckOverlay<Content> extends Placed {
  draw(content: Content): void
}

/** `onAfterRender` is called after each frame. */
type AddOverlay = <Content>(
  map: MapAdapter,
  startDrawing: StartDrawing<Content>,
  onAfterRender: () => void,
) => DeckOverlay<Content>

const LOADERS: Record<MapProvider, () => Promise<AddOverlay>> = {
  GOOGLE: () => import('./addGoogleOverlay').then(({ addGoogleOverlay }) => addGoogleOverlay),
  GLENMORA: () => import('./addGlenmoraOverlay').then(({ addGlenmoraOverlay }) => addGlenmoraOverlay),
  MAPBOX: () => import('./addMapboxOverlay').then(({ addMapboxOverlay }) => addMapboxOverlay),
}

/** Loaded on its own: the drawing code is larger than the rest of the page, which doesn't wait for it. */
export const loadOverlay = (provider: MapProvider): Promise<AddOverlay> => loadWithRetry(LOADERS[provider])
