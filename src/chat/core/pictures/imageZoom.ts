import { clamp } from 'es-toolkit'

/** How a picture is drawn over its own place: moved by this many pixels, and enlarged from its top left corner. */
export interface Zoom {
  readonly scale: number
  readonly x: number
  readonly y: number
}

/** The point halfway between the fingers, in pixels from the picture's place, and their distance: 0 for one finger. */
export interface Grip {
  readonly x: number
  readonly y: number
  readonly spread: number
}

const MAX_SCALE = 5

/** Halving the distance between the fingers takes away as much as doubling it adds. */
const toChange = (ratio: number) => (ratio >= 1 ? ratio - 1 : 1 - 1 / ratio)

/** Where the picture is when fingers have moved on it: what was between them stays there. */
export function followFingers(start: Zoom, from: Grip, to: Grip): Zoom {
  const isPinch = from.spread > 0
  const scale = isPinch ? clamp(start.scale + toChange(to.spread / from.spread), 1, MAX_SCALE) : start.scale
  const x = to.x - ((from.x - start.x) * scale) / start.scale
  const y = to.y - ((from.y - start.y) * scale) / start.scale
  return isPinch ? { scale, x: Math.min(x, 0), y: Math.min(y, 0) } : { scale, x, y }
}

/** A stretch of the screen, in pixels. */
interface Stretch {
  readonly start: number
  readonly size: number
}

/**
 * Where the picture comes to rest in one direction once it is let go: centred on its own place if there is room for all
 * of it, otherwise without a gap at either end.
 */
export function settle(picture: Stretch, place: Stretch, room: Stretch): number {
  const left = room.size - picture.size
  const isWhole = left >= 0
  const wanted = isWhole ? place.start + (place.size - picture.size) / 2 : picture.start
  return clamp(wanted, room.start + Math.min(left, 0), room.start + Math.max(left, 0))
}
