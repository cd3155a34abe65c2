import { fromGeojsonVt } from '@maplibre/vt-pbf'
import { contours } from 'd3-contour'
import { cutShape, type Shape } from './shapes'
import { type Box, isWithin, type Point, UNITS_ZOOM, widen } from './units'

/** The last zoom with tiles of its own. Beyond it, maps enlarge these. */
export const LAST_ZOOM = 15

/** The width of a tile in the coordinates that are used inside it. */
const EXTENT = 4096
/** A tile also draws this part of its size beyond its edges. Otherwise lines would end at the edge. */
const MARGIN = 0.04
/**
 * Heights are measured this many cells beyond the tile: areas also end at the edge of the measured land, which must not
 * look like a shore.
 */
const MARGIN_CELLS = 3

type Tags = Record<string, string | number>

/** Something on a tile. Its points are in steps of the tile's inside, from the upper left corner. */
export interface Feature {
  type: number
  geometry: Point[] | Point[][]
  tags: Tags
}

/** The geometry types of vector tiles. */
const POINT = 1
const LINE = 2
const SHAPE = 3

/**
 * A vector tile that is being drawn. All coordinates are in units of the land; what lies outside of the tile is left
 * out.
 */
export class TileDrawing {
  /** The width of the tile. */
  readonly size: number
  readonly box: Box
  private readonly left: number
  private readonly top: number
  readonly layers: Record<string, { features: Feature[] }> = {}

  constructor(
    readonly zoom: number,
    column: number,
    row: number,
  ) {
    this.size = 2 ** (UNITS_ZOOM - zoom)
    this.left = column * this.size
    this.top = row * this.size
    this.box = widen([this.left, this.top, this.left + this.size, this.top + this.size], this.size * MARGIN)
  }

  private toTile = ([x, y]: Point): Point => [
    Math.round(((x - this.left) / this.size) * EXTENT),
    Math.round(((y - this.top) / this.size) * EXTENT),
  ]

  private add(layer: string, type: number, geometry: Point[] | Point[][], tags: Tags = {}) {
    this.layers[layer] ??= { features: [] }
    this.layers[layer].features.push({ type, geometry, tags })
  }

  addPoint(layer: string, at: Point, tags?: Tags) {
    const [x, y] = this.toTile(at)
    // Points on the right or the lower edge belong to the next tile.
    if (x >= 0 && y >= 0 && x < EXTENT && y < EXTENT) this.add(layer, POINT, [[x, y]], tags)
  }

  addLine(layer: string, line: Point[], tags?: Tags) {
    const isInside = line.map((point) => isWithin(point, this.box))
    let part: Point[] = []
    const end = () => {
      if (part.length > 1) this.add(layer, LINE, [part.map(this.toTile)], tags)
      part = []
    }
    line.forEach((point, index) => {
      if (isInside[index] || isInside[index - 1] || isInside[index + 1]) part.push(point)
      else end()
    })
    end()
  }

  addShape(layer: string, shape: Shape, tags?: Tags) {
    const [left, top, right, bottom] = this.box
    let part = shape
    if (!shape.every((point) => isWithin(point, this.box))) {
      part = cutShape(part, [left, 0], [-1, 0])
      part = cutShape(part, [right, 0], [1, 0])
      part = cutShape(part, [0, top], [0, -1])
      part = cutShape(part, [0, bottom], [0, 1])
    }
    if (part.length > 2) this.add(layer, SHAPE, [[...part, part[0]!].map(this.toTile)], tags)
  }

  /**
   * Measures heights in `cells` by `cells` cells, and returns functions to draw the areas above a height, or the line
   * at it. `heightAt` also gets the width of a cell, since finer details can't be seen.
   */
  measure(cells: number, heightAt: (x: number, y: number, step: number) => number) {
    const step = this.size / cells
    const count = cells + 2 * MARGIN_CELLS
    const heights = new Float64Array(count * count)
    const left = this.left - MARGIN_CELLS * step
    const top = this.top - MARGIN_CELLS * step
    let highest = Number.NEGATIVE_INFINITY
    for (let index = 0; index < heights.length; index++) {
      const row = Math.floor(index / count)
      const height = heightAt(left + (index - row * count + 0.5) * step, top + (row + 0.5) * step, step)
      heights[index] = height
      if (height > highest) highest = height
    }
    const toUnits = ([column, row]: number[]): Point => [left + column! * step, top + row! * step]
    const follow = (height: number) => {
      if (highest <= height) return []
      const { coordinates } = contours()
        .size([count, count])
        .contour(heights as never, height)
      return coordinates.map((rings) => rings.map((ring) => ring.map(toUnits)))
    }
    return {
      /** The areas above a height. */
      fill: (layer: string, height = 0) => {
        for (const rings of follow(height)) {
          const shape = rings.map((ring) => ring.map(this.toTile))
          this.add(layer, SHAPE, shape)
        }
      },
      /** The line where the land has exactly this height. */
      trace: (layer: string, height = 0) => {
        for (const ring of follow(height).flat()) this.addLine(layer, ring)
      },
    }
  }

  finish = (): Uint8Array => fromGeojsonVt(this.layers as never, { version: 2, extent: EXTENT })
}
