import {
  GROUND_KINDS,
  type GroundKind,
  type NameKind,
} from '../../../src/glenmora-maps/tile-worker/GROUND_KINDS'
import type { Point } from '../town/units'

/** Writes a tile of the 3D map as `GROUND_KINDS` describes it. */
export class GroundWriter {
  private bytes = Buffer.alloc(4096)
  private length = 4

  constructor(widthMeters: number) {
    this.bytes.writeFloatLE(widthMeters)
  }

  private makeRoom(count: number): void {
    if (this.length + count <= this.bytes.length) return
    this.bytes = Buffer.concat([this.bytes], 2 * this.bytes.length + count)
  }

  private addNumber(value: number): void {
    this.makeRoom(5)
    let left = value
    for (; left > 127; left >>>= 7) this.bytes[this.length++] = (left & 127) | 128
    this.bytes[this.length++] = left
  }

  private addPaths(paths: Point[][]): void {
    this.addNumber(paths.length)
    for (const path of paths) {
      this.addNumber(path.length)
      let from: Point = [0, 0]
      for (const point of path) {
        for (const step of [point[0] - from[0], point[1] - from[1]])
          this.addNumber((step << 1) ^ (step >> 31))
        from = point
      }
    }
  }

  add(kind: Exclude<GroundKind, NameKind>, paths: Point[][], floors = 0): void {
    this.addNumber(GROUND_KINDS.indexOf(kind))
    if (kind === 'house') this.addNumber(floors)
    this.addPaths(paths)
  }

  addName(kind: NameKind, name: string, priority: number, path: Point[]): void {
    const text = Buffer.from(name)
    this.addNumber(GROUND_KINDS.indexOf(kind))
    this.addNumber(priority)
    this.addNumber(text.length)
    this.makeRoom(text.length)
    this.length += text.copy(this.bytes, this.length)
    this.addPaths([path])
  }

  finish = (): Buffer => this.bytes.subarray(0, this.length)
}
