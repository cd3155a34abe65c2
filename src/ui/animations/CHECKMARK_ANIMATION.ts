import { type Color, ellipse, fill, fixed, keyframes, polygon, shapeLayer, stroke } from './shapeLayer'
import type { VectorAnimation } from './VectorAnimation'

const MINT: Color = [38, 201, 154]
const RING_SIZE = 460
const RING_WIDTH = 30
const FRAMES = { ip: 0, op: 33 }

const common = { frames: [FRAMES.ip, FRAMES.op] as [number, number], position: fixed([512, 512]) }

/** The check mark and the ring swing into place together. */
const swing = {
  ...common,
  rotation: keyframes([0, -16, [0.2, 0.6, 0.4, 1]], [10, 5, [0.4, 0, 0.4, 1]], [15, 0]),
  scale: keyframes([0, [40, 40], [0.2, 0.6, 0.4, 1]], [10, [120, 120], [0.4, 0, 0.4, 1]], [15, [100, 100]]),
}

/** A check mark springs into a ring, which sends out a ripple. */
export const CHECKMARK_ANIMATION: VectorAnimation = {
  nm: 'friendpicker_invites_sent_checkmark_vector',
  v: '5.10.2',
  fr: 30,
  ...FRAMES,
  w: 1024,
  h: 1024,
  ddd: 0,
  assets: [],
  layers: [
    shapeLayer({
      ...swing,
      name: 'checkmark',
      shapes: [
        polygon([
          [-44, 92],
          [122, -74],
          [106, -91],
          [-44, 60],
          [-108, -3],
          [-123, 12],
        ]),
        fill(MINT),
        // Rounds the corners.
        stroke(MINT, fixed(32)),
      ],
    }),
    shapeLayer({
      ...swing,
      name: 'ring',
      shapes: [ellipse(RING_SIZE), stroke(MINT, fixed(RING_WIDTH))],
    }),
    shapeLayer({
      ...common,
      name: 'ripple',
      scale: keyframes([10, [120, 120], [0.2, 0.5, 0.5, 1]], [21, [200, 200]]),
      opacity: keyframes([0, 0, 'hold'], [10, 100], [21, 0]),
      shapes: [ellipse(RING_SIZE), stroke(MINT, keyframes([10, RING_WIDTH], [21, 4]))],
    }),
  ],
  markers: [],
}
