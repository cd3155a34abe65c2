import type { MapBounds } from '@/core/geo/bounds'
import type { LatLng } from '@/core/geo/LatLng'
import type { MapControlPosition } from '../controls/MapControlPosition'

/** Whose map is shown. */
export type MapProvider = 'GOOGLE' | 'MAPBOX'

export interface Camera {
  center?: LatLng
  zoom?: number
}

/** Something that has been put on the map, and can be taken off again. */
export interface Placed {
  remove(): void
}

/** How a path is drawn. */
export interface MapLine {
  /** Such as "#2f496d". */
  color: string
  /** In pixels. */
  width: number
}

/**
 * A map of whichever provider. All count their zoom alike: the world is 256 pixels wide at zoom 0. What the map is told
 * to do, it reports like what people do with it.
 */
export interface MapAdapter {
  getProvider(): MapProvider
  /** The provider's own map. */
  getInstance(): unknown
  getDiv(): HTMLElement
  getCenter(): LatLng
  setCenter(center: LatLng): void
  getZoom(): number
  setZoom(zoom: number): void
  /** What the map shows. Across the 180th meridian, its west is greater than its east. */
  getBounds(): MapBounds
  fitBounds(bounds: MapBounds): void
  /** Smoothly, when it is near. */
  panTo(center: LatLng): void
  panBy(x: number, y: number): void
  /** At once: an animation calls it with every frame. */
  moveCamera(camera: Camera): void
  addControl(position: MapControlPosition, element: HTMLElement): Placed
  /** Keeps the element's upper left corner at a place. Taps on it don't reach the map, drags do. */
  addMarker(place: LatLng, element: HTMLElement): Placed
  /**
   * Draws a way on the ground, beneath all that stands on the map; taps go through it. Each of its lines lies on the
   * one before, so that a wider one makes a rim.
   */
  addPath(places: readonly LatLng[], lines: readonly MapLine[]): Placed
  /** Ends the map. */
  remove(): void
}

export interface MapEvents {
  /** The map has come to rest. */
  onIdle(): void
  onZoomChanged(): void
  onDragStart(): void
  /** Somebody taps the bare map. */
  onClick(place: LatLng): void
}

export interface MapOptions {
  center: LatLng
  zoom: number
  minZoom?: number
  maxZoom?: number
  /** The look that the provider knows by this name. */
  mapId?: string
}

/** Resolves when the map can be moved and read. It fails when the provider's code does not come. */
export type OpenMap = (element: HTMLElement, options: MapOptions, events: MapEvents) => Promise<MapAdapter>
