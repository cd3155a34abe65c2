/** One layer of a tile as triangles, laid out for the graphics processor. */
export interface TileGeometryLayer {
  /** The number of vertices. */
  count: number
  /** How many numbers each vertex has in `buffer`. The offsets and sizes say which of them mean what. */
  stride: number
  positionOffset: number
  positionItemSize: number
  uvOffset: number
  uvItemSize: number
  normalOffset: number
  normalItemSize: number
  buffer: Float32Array<ArrayBuffer>
  /** The vertices of each triangle. */
  index: Uint32Array<ArrayBuffer>
}

/** From the ground up. */
export const TILE_LAYERS = [
  'land',
  'park',
  'sand',
  'parking',
  'water',
  'road',
  'transit',
  'building',
] as const

export type TileLayerName = (typeof TILE_LAYERS)[number]

/** A name that lies on the ground. */
export interface TileLabelItem {
  name: string
  /** The higher, the larger it is written. */
  priority: number
  position: [x: number, y: number, z: number]
  /** The way it is written, in radians: 0 is east, and a quarter turn north. */
  orientation: number
}

/** A tile is a square with sides of 1: x goes east, y north and z up. */
export interface TileGeometry {
  layers: Record<TileLayerName, TileGeometryLayer>
  placeLabels: TileLabelItem[]
  roadLabels: TileLabelItem[]
}
