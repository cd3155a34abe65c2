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
 * Remembers where names are written, so that none covers another. Once a name has its place, it keeps that even while
 * it is out of view. Otherwise, names would come and go.
 */
export class LabelRegistry {
  private readonly sizes = new Map<string, number>()
  /** One tree for each zoom, since positions are in tiles. */
  private readonly rooms = new Map<number, RBush<Room>>()

  /** The size at which a name has been written before. */
  getSize = (id: string): number | undefined => this.sizes.get(id)

  /** Returns false if another name is in the way. */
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
