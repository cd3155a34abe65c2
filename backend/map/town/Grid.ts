import { Memory } from './Memory'
import { random } from './random'
import { type Box, type Point, WORLD_SIZE } from './units'

/**
 * Divides the land into squares, each with one item in it. Columns continue beyond the 180th meridian, where the same
 * squares repeat.
 */
export class Grid {
  private readonly columns: number

  /** The world's width must be a multiple of `size`. Grids with different seeds have different random numbers. */
  constructor(
    readonly size: number,
    private readonly seed: number,
  ) {
    this.columns = Math.round(WORLD_SIZE / size)
  }

  wrap(column: number): number {
    return ((column % this.columns) + this.columns) % this.columns
  }

  /** Whether the square is on the map itself, and not a repeated one. */
  has(column: number, row: number): boolean {
    return [column, row].every((number) => number >= 0 && number < this.columns)
  }

  /** A number from 0 to 1 that belongs to the square; each `topic` has its own. */
  random(column: number, row: number, topic: number): number {
    return random(this.wrap(column), row, this.seed + topic)
  }

  /** Some place in the square, at least a share of its size away from its sides. */
  spot(column: number, row: number, margin: number): Point {
    const place = (square: number, share: number) => (square + margin + (1 - 2 * margin) * share) * this.size
    return [place(column, this.random(column, row, 0)), place(row, this.random(column, row, 1))]
  }

  /** The squares that reach into a box. */
  *squaresWithin([left, top, right, bottom]: Box): Generator<[column: number, row: number]> {
    for (let column = Math.floor(left / this.size); column * this.size <= right; column++) {
      for (let row = Math.floor(top / this.size); row * this.size <= bottom; row++) yield [column, row]
    }
  }

  /** Returns a function that creates the item of a square when it is first needed, and keeps `kept` of them. */
  fill<Thing>(kept: number, create: (column: number, row: number) => Thing) {
    const things = new Memory<number, Thing>(kept)
    return (column: number, row: number) => things.get(column * 2 ** 20 + row, () => create(column, row))
  }
}
