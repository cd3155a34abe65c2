import { EXTENT, GROUND_KINDS, type GroundKind, isName, type NameKind } from './GROUND_KINDS'

interface Drawn {
  /** The rings of an area, the outer one first, or lines: x and y in turn, from 0 to 1, east and north. */
  paths: Float64Array[]
}

/** A place's name has one point, and a road's the two ends of the part along which it is written. */
export interface GroundName extends Drawn {
  kind: NameKind
  priority: number
  name: string
}

export interface GroundThing extends Drawn {
  kind: Exclude<GroundKind, NameKind>
  /** Only houses have some. */
  floors: number
}

export interface Ground {
  widthMeters: number
  things: (GroundThing | GroundName)[]
}

/** Reads what `GROUND_KINDS` describes. */
export function readGround(bytes: Uint8Array): Ground {
  let at = 4
  const readNumber = () => {
    let value = 0
    for (let shift = 0; ; shift += 7) {
      const byte = bytes[at++]!
      value |= (byte & 127) << shift
      if (byte < 128) return value
    }
  }
  const readText = () => {
    const length = readNumber()
    at += length
    return new TextDecoder().decode(bytes.subarray(at - length, at))
  }
  const readStep = () => {
    const value = readNumber()
    return (value >>> 1) ^ -(value & 1)
  }
  const readPath = () => {
    const path = new Float64Array(2 * readNumber())
    let x = 0
    let y = 0
    for (let index = 0; index < path.length; index += 2) {
      x += readStep()
      y += readStep()
      path[index] = x / EXTENT
      path[index + 1] = 1 - y / EXTENT
    }
    return path
  }
  const readPaths = () => Array.from({ length: readNumber() }, readPath)

  const things: Ground['things'] = []
  while (at < bytes.length) {
    const kind = GROUND_KINDS[readNumber()]!
    things.push(
      isName(kind)
        ? { kind, priority: readNumber(), name: readText(), paths: readPaths() }
        : { kind, floors: kind === 'house' ? readNumber() : 0, paths: readPaths() },
    )
  }
  return { widthMeters: new DataView(bytes.buffer, bytes.byteOffset).getFloat32(0, true), things }
}
