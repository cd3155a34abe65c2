import type { TileGeometryLayer } from './TileGeometry'

const STRIDE = 6

const grow = <List extends Float32Array | Uint32Array>(list: List, length: number): List => {
  if (length <= list.length) return list
  const longer = new (list.constructor as new (length: number) => List)(Math.max(length, 2 * list.length))
  longer.set(list)
  return longer
}

/** Collects triangles. Each vertex has its place and the direction that its surface faces. */
export class MeshWriter {
  count = 0
  private indexCount = 0
  private vertices = new Float32Array(64 * STRIDE)
  private index = new Uint32Array(256)

  /** Gives the vertex's number. */
  addVertex(x: number, y: number, z: number, normalX = 0, normalY = 0, normalZ = 1): number {
    const at = this.count * STRIDE
    this.vertices = grow(this.vertices, at + STRIDE)
    const { vertices } = this
    vertices[at] = x
    vertices[at + 1] = y
    vertices[at + 2] = z
    vertices[at + 3] = normalX
    vertices[at + 4] = normalY
    vertices[at + 5] = normalZ
    return this.count++
  }

  /** Its front is where its corners go counter-clockwise. */
  addTriangle(first: number, second: number, third: number): void {
    this.index = grow(this.index, this.indexCount + 3)
    this.index[this.indexCount++] = first
    this.index[this.indexCount++] = second
    this.index[this.indexCount++] = third
  }

  finish(): TileGeometryLayer {
    return {
      count: this.count,
      stride: STRIDE,
      positionOffset: 0,
      positionItemSize: 3,
      // A texture lies on the ground as it is, so its place in the picture is the place on the tile.
      uvOffset: 0,
      uvItemSize: 2,
      normalOffset: 3,
      normalItemSize: 3,
      buffer: this.vertices.slice(0, this.count * STRIDE),
      index: this.index.slice(0, this.indexCount),
    }
  }
}
