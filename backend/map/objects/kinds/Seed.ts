import type { District } from '../../town/districts'
import type { Point } from '../../town/units'

/** The district to which an object belongs, by its column and row in the grid, and the object's number there. */
export interface Address {
  column: number
  row: number
  index: number
}

export interface Place {
  at: Point
  /** What it is called, if the land has a name for it. */
  name?: string
}

/** What an object is made from. */
export interface Seed extends Address {
  id: string
  district: District
  /** What the place is called. */
  name: string
  at: Point
  /** The id of the object next to which it is placed, if there is one. */
  hostId: string | null
  /** Returns random numbers from 0 to 1, which are the same ones each time. */
  next: () => number
}
