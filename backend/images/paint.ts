import { encodePng } from './encodePng'

/** For a column of the picture, how far each height in it lies outside of the shape; negative inside. */
export type Outline = (x: number) => (y: number) => number

/** A flat area of a picture whose sides are 1 long. Its colour is written as in CSS: "#f4a261". */
export interface Shape {
  colour: string
  outline: Outline
}

export const everywhere: Outline = () => () => -1

export const circle = (centreX: number, centreY: number, radius: number): Outline => {
  return (x) => (y) => Math.sqrt((x - centreX) ** 2 + (y - centreY) ** 2) - radius
}

export const box = (left: number, top: number, right: number, bottom: number): Outline => {
  return (x) => (y) => Math.max(left - x, x - right, top - y, y - bottom)
}

/** What two shapes have in common. */
export const overlap = (one: Outline, other: Outline): Outline => {
  return (x) => {
    const [first, second] = [one(x), other(x)]
    return (y) => Math.max(first(y), second(y))
  }
}

/** Paints shapes one over the other, with smooth edges, into a PNG of `size` pixels. */
export function paint(size: number, shapes: Shape[]): Buffer<ArrayBuffer> {
  const rowLength = size * 3 + 1
  const rows = Buffer.alloc(size * rowLength)
  for (const { colour, outline } of shapes) {
    const rgb = Buffer.from(colour.slice(1), 'hex')
    for (let column = 0; column < size; column++) {
      const distance = outline((column + 0.5) / size)
      for (let row = 0; row < size; row++) {
        const cover = Math.min(0.5 - size * distance((row + 0.5) / size), 1)
        if (cover <= 0) continue
        const at = row * rowLength + 1 + column * 3
        for (let band = at; band < at + 3; band++) rows[band]! += (rgb[band - at]! - rows[band]!) * cover
      }
    }
  }
  return encodePng(size, rows)
}
