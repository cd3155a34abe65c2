import { range } from 'es-toolkit'
import { createPieceValues } from './createPieceValues'
import { type Color, fill, fixed, keyframes, rectangle, shapeLayer } from './shapeLayer'
import type { VectorAnimation } from './VectorAnimation'

const SIZE = { w: 844, h: 1429 }
const PIECES = 60

/** Enough for a piece to sway and tumble smoothly. */
const KEYFRAMES = 20

const COLORS: Color[] = [
  [74, 205, 141],
  [255, 122, 172],
  [112, 200, 255],
  [255, 182, 138],
]

const drawPiece = (piece: number) => {
  const choose = createPieceValues(piece + 1)
  const start = Math.round(choose(0, 50))
  const end = start + Math.round(choose(96, 126))
  const left = choose(40, SIZE.w - 40)
  const sway = choose(20, 60)
  const turns = choose(-1.5, 1.5)
  const tumbles = choose(2, 4)
  const phase = choose(0, 2 * Math.PI)
  const angle = choose(0, 360)
  const [width, height] = [choose(14, 22), choose(10, 16)]

  /** Creates the keyframes for one property of a falling piece. `way` goes from 0 to 1 while it falls. */
  const trace = (look: (way: number) => number | number[]) =>
    keyframes(
      ...range(KEYFRAMES + 1).map((step): [number, number | number[]] => [
        start + (step / KEYFRAMES) * (end - start),
        look(step / KEYFRAMES),
      ]),
    )

  return shapeLayer({
    frames: [start, end],
    position: trace((way) => [
      left + sway * Math.sin(phase + way * 2 * Math.PI),
      -30 + (SIZE.h + 60) * (0.8 * way + 0.2 * way ** 2),
    ]),
    rotation: keyframes([start, angle], [end, angle + 360 * turns]),
    scale: trace((way) => [100, 100 * Math.cos(phase + way * tumbles * 2 * Math.PI)]),
    opacity: fixed(80),
    shapes: [rectangle(width, height, 2), fill(COLORS[piece % COLORS.length]!)],
  })
}

/** Confetti falls and tumbles down from above. */
export const CONFETTI_ANIMATION: VectorAnimation = {
  v: '5.10.2',
  fr: 60,
  ip: 0,
  op: 179,
  ...SIZE,
  ddd: 0,
  assets: [],
  layers: range(PIECES).map(drawPiece),
}
