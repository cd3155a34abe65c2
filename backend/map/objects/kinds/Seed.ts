import type { District } from '../../town/districts'
import type { Point } from '../../town/units'

/** Where in the land an object belongs: to a district, by its square in the grid, in which it has a number. */
export interface Address {
  column: number
  row: number
  index: number
}

export interface Place {
  at: Point
  /** What it is called, where the land has a name for it. */
  name?: string
}

/** What an object is made from. */
export interface Seed extends Address {
  id: string
  district: District
  /** What the place is called. */
  name: string
  at: Point
  /** The object at which it is, if it is at one. */
  hostId: string | null
  /** Numbers from 0 to 1, the same ones each time. */
  next: () => number
}
