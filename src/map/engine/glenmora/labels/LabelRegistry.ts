import RBush from 'rbush'
import { polygonsOverlap, type Quad } from './labelQuad'

interface Room {
  minX: number
  minY: number
  maxX: number
  maxY: number
  quad: Quad
}

/**
 * Knows where names are written, so that none covers another one. Once a name has its room, it keeps that, also while it
 * is out of view: it would come and go otherwise.
 */
export class LabelRegistry {
  private readonly sizes = new Map<string, number>()
  /** For each zoom its own, as places are in tiles. */
  private readonly rooms = new Map<number, RBush<Room>>()

  /** The size in which a name has been written before. */
  getSize = (id: string): number | undefined => this.sizes.get(id)

  /** Returns false if there is another name. */
  add(id: string, size: number, zoom: number, quad: Quad): boolean {
    const [xs, ys] = [quad.map(({ x }) => x), quad.map(({ y }) => y)]
    const room = {
      minX: Math.min(...xs),
      minY: Math.min(...ys),
      maxX: Math.max(...xs),
      maxY: Math.max(...ys),
      quad,
    }
    const rooms = this.rooms.get(zoom) ?? new RBush<Room>()
    this.rooms.set(zoom, rooms)
    if (rooms.search(room).some((other) => polygonsOverlap(other.quad, quad))) return false
    rooms.insert(room)
    this.sizes.set(id, size)
    return true
  }
}
