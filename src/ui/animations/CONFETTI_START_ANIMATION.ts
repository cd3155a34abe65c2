import { range } from 'es-toolkit'
import { createPieceValues } from './createPieceValues'
import { type Color, ellipse, fill, keyframes, rectangle, shapeLayer } from './shapeLayer'
import type { VectorAnimation } from './VectorAnimation'

const SIZE = { w: 1440, h: 2960 }
const PIECES = 90
const COLORS: Color[] = [
  [58, 134, 255],
  [139, 92, 246],
  [255, 99, 164],
  [255, 200, 61],
]

const drawPiece = (piece: number) => {
  const choose = createPieceValues(piece + 1)
  const start = Math.round(choose(9, 24))
  const top = Math.round(choose(31, 49))
  const end = Math.round(choose(76, 84))
  // Most fly near the middle, and higher there.
  const aim = choose(-1, 1)
  const side = aim * (0.4 + 0.6 * Math.abs(aim))
  const peak = choose(380, 1150) + 300 * side ** 2
  const spin = choose(-540, 540)
  const size = choose(30, 52)
  const tumble = Math.round(choose(5, 10))
  const from = SIZE.w / 2 + 60 * side
  const below = SIZE.h + 60
  return shapeLayer({
    name: `Shape Layer ${piece + 1}`,
    frames: [start, end],
    position: {
      s: true,
      x: keyframes([start, from, [0.1, 0.6, 0.5, 1]], [end, from + 660 * side]),
      y: keyframes([start, below, [0.1, 0.6, 0.45, 1]], [top, peak, [0.45, 0, 0.75, 0.6]], [end, below]),
    },
    rotation: keyframes([start, 0], [end, spin]),
    scale: keyframes(
      ...range(start, end + tumble, tumble).map((frame, turn): [number, number[]] => [
        frame,
        [100, turn % 2 ? -100 : 100],
      ]),
    ),
    opacity: keyframes([start, 0], [start + 3, 100], [end - 8, 100], [end, 0]),
    shapes: [
      piece % 3 ? rectangle(size, size * 0.6, 4) : ellipse(size * 0.8),
      fill(COLORS[piece % COLORS.length]!),
    ],
  })
}

/** Confetti is thrown up from below and falls back. */
export const CONFETTI_START_ANIMATION: VectorAnimation = {
  nm: 'Confetti - Start',
  v: '5.6.9',
  fr: 25,
  ip: 0,
  op: 97,
  ...SIZE,
  ddd: 0,
  assets: [],
  layers: range(PIECES).map(drawPiece),
}
