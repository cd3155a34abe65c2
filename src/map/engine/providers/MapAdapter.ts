import type { MapBounds } from '@/core/geo/bounds'
import type { LatLng } from '@/core/geo/LatLng'
import type { MapControlPosition } from '../controls/MapControlPosition'

/** Whose map is shown: that of a company, or our own in three dimensions. */
export type MapProvider = 'GOOGLE' | 'MAPBOX' | 'GLENMORA'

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
 * The same interface for the maps of all providers. At zoom 0 the world is 256 pixels wide. Moves by code trigger the
 * same events as moves by hand.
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
  /** The visible area. If it crosses the 180th meridian, its west is greater than its east. */
  getBounds(): MapBounds
  fitBounds(bounds: MapBounds): void
  /** Animated, if the new centre is near. */
  panTo(center: LatLng): void
  panBy(x: number, y: number): void
  /** Without an animation of its own, since animations call it in every frame. */
  moveCamera(camera: Camera): void
  addControl(position: MapControlPosition, element: HTMLElement): Placed
  /** Keeps the element's upper left corner at a place. Taps on it don't reach the map, but drags do. */
  addMarker(place: LatLng, element: HTMLElement): Placed
  /**
   * Draws a path on the ground, below the markers. Taps go through it. Each line is drawn over the one before, so a
   * wider first line becomes a border.
   */
  addPath(places: readonly LatLng[], lines: readonly MapLine[]): Placed
  /** Removes the map from the page and frees what it uses. */
  remove(): void
}

export interface MapEvents {
  /** The map has stopped moving. */
  onIdle(): void
  onZoomChanged(): void
  onDragStart(): void
  /** A tap on the map itself, outside of markers and controls. */
  onClick(place: LatLng): void
  /** The map can no longer draw, so a new one has to replace it. */
  onLost(): void
}

export interface MapOptions {
  center: LatLng
  zoom: number
  minZoom?: number
  maxZoom?: number
  /** The id of a map style at the provider. */
  mapId?: string
  /** How far a map in three dimensions leans back from looking straight down, in degrees. */
  tilt?: number
  /** Only code moves the map, but its markers can be tapped. */
  isFixed?: boolean
}

/** Resolves when the map can be moved and read. Rejects if the provider's code doesn't load. */
export type OpenMap = (element: HTMLElement, options: MapOptions, events: MapEvents) => Promise<MapAdapter>
