import { encodePng } from './encodePng'

type Point = readonly [x: number, y: number]

/** The corners of an area, in a picture whose sides are 100 long. */
export type Outline = readonly Point[]

/** A flat area. Its colour is written as in CSS: "#f4a261". */
export type Shape = readonly [colour: string, outline: Outline]

const CORNERS_OF_A_TURN = 48

/** A part of an ellipse's edge, clockwise from one angle to another; 0 points to the right. */
export const arc = (
  x: number,
  y: number,
  width: number,
  height: number,
  from: number,
  to: number,
): Outline => {
  const steps = Math.ceil((Math.abs(to - from) / 360) * CORNERS_OF_A_TURN)
  return Array.from({ length: steps + 1 }, (_, step) => {
    const angle = ((from + ((to - from) * step) / steps) * Math.PI) / 180
    return [x + width * Math.cos(angle), y + height * Math.sin(angle)] as const
  })
}

export const ellipse = (x: number, y: number, width: number, height = width): Outline =>
  arc(x, y, width, height, 0, 360)

export const withHole = (outline: Outline, hole: Outline): Outline => [...outline, ...hole.toReversed()]

export const box = (left: number, top: number, right: number, bottom: number, radius = 0): Outline => {
  if (!radius) return corners(left, top, right, top, right, bottom, left, bottom)
  return [
    ...arc(left + radius, top + radius, radius, radius, 180, 270),
    ...arc(right - radius, top + radius, radius, radius, 270, 360),
    ...arc(right - radius, bottom - radius, radius, radius, 0, 90),
    ...arc(left + radius, bottom - radius, radius, radius, 90, 180),
  ]
}

/** Straight lines from one x and y to the next. */
export const corners = (...numbers: number[]): Outline =>
  Array.from({ length: numbers.length / 2 }, (_, n) => [numbers[2 * n]!, numbers[2 * n + 1]!] as const)

/** Everything below a line, given the line's height at each x. */
export const below = (height: (x: number) => number): Outline => [
  ...Array.from({ length: 51 }, (_, n) => [n * 2, height(n * 2)] as const),
  ...corners(100, 100, 0, 100),
]

export const everywhere = box(0, 0, 100, 100)

export const turned = (outline: Outline, degrees: number, [centreX, centreY]: Point): Outline => {
  const [sine, cosine] = [Math.sin((degrees * Math.PI) / 180), Math.cos((degrees * Math.PI) / 180)]
  return outline.map(([x, y]) => [
    centreX + (x - centreX) * cosine - (y - centreY) * sine,
    centreY + (x - centreX) * sine + (y - centreY) * cosine,
  ])
}

/** How many lines are measured in each row of pixels, for smooth edges. */
const LINES = 4

/** Paints shapes one over the other into a PNG of `size` pixels. */
export function paint(size: number, shapes: readonly Shape[]): Buffer<ArrayBuffer> {
  const rowLength = size * 3 + 1
  const rows = Buffer.alloc(size * rowLength)
  /**
   * How much more of each pixel is covered than of the one before it. Each row has two extra items, for edges outside
   * the picture.
   */
  const changes = new Float32Array(size * (size + 2))

  /** An edge that goes down starts to cover everything to its right, and one that goes up ends that. */
  const addEdge = (fromX: number, fromY: number, toX: number, toY: number) => {
    const share = (fromY < toY ? 1 : -1) / LINES
    const first = Math.max(Math.ceil(Math.min(fromY, toY) * LINES - 0.5), 0)
    const end = Math.min(Math.ceil(Math.max(fromY, toY) * LINES - 0.5), size * LINES)
    const slope = (toX - fromX) / (toY - fromY)
    for (let line = first; line < end; line++) {
      const x = Math.min(Math.max(fromX + ((line + 0.5) / LINES - fromY) * slope, 0), size)
      const pixel = Math.floor(x)
      const at = Math.floor(line / LINES) * (size + 2) + pixel
      changes[at]! += share * (pixel + 1 - x)
      changes[at + 1]! += share * (x - pixel)
    }
  }

  for (const [colour, outline] of shapes) {
    const [red, green, blue] = Buffer.from(colour.slice(1), 'hex') as unknown as [number, number, number]
    const scale = size / 100
    let [top, bottom, left, right] = [size, 0, size, 0]
    let [fromX, fromY] = outline.at(-1)!
    for (const [x, y] of outline) {
      addEdge(fromX * scale, fromY * scale, x * scale, y * scale)
      top = Math.min(top, y * scale)
      bottom = Math.max(bottom, y * scale)
      left = Math.min(left, x * scale)
      right = Math.max(right, x * scale)
      fromX = x
      fromY = y
    }
    const [first, end] = [Math.max(Math.floor(left), 0), Math.min(Math.ceil(right), size)]
    for (let row = Math.max(Math.floor(top), 0); row < Math.min(bottom, size); row++) {
      let sum = 0
      let at = row * rowLength + 1 + first * 3
      const start = row * (size + 2)
      for (let pixel = start + first; pixel < start + end; pixel++, at += 3) {
        sum += changes[pixel]!
        const cover = Math.min(Math.abs(sum), 1)
        if (cover < 0.01) continue
        rows[at]! += (red - rows[at]!) * cover
        rows[at + 1]! += (green - rows[at + 1]!) * cover
        rows[at + 2]! += (blue - rows[at + 2]!) * cover
      }
      changes.fill(0, start, start + size + 2)
    }
  }
  return encodePng(size, rows)
}
