import { type Color, drawn, ellipse, fill, fixed, keyframes, line, shapeLayer, stroke } from './shapeLayer'
import type { VectorAnimation } from './VectorAnimation'

const GREEN: Color = [0, 164, 104]
const WHITE: Color = [255, 255, 255]
const CIRCLE_SIZE = 860
const FRAMES = { ip: 35, op: 93 }

const common = { frames: [FRAMES.ip, FRAMES.op] as [number, number], position: fixed([540, 540]) }

/** A circle is drawn, and then a check mark inside it. The white disc makes them stand out on any surface. */
export const CHECKMARK_CIRCLE_ANIMATION: VectorAnimation = {
  v: '5.10.2',
  fr: 27,
  ...FRAMES,
  w: 1080,
  h: 1080,
  ddd: 0,
  assets: [],
  layers: [
    shapeLayer({
      ...common,
      name: 'checkmark',
      // Hidden until then: a line that has no length yet would already show its round ends as a dot.
      frames: [58, FRAMES.op],
      shapes: [
        line([
          [-190, 14],
          [-56, 148],
          [196, -134],
        ]),
        drawn(keyframes([58, 0, [0.4, 0, 0.2, 1]], [74, 100])),
        stroke(GREEN, fixed(84)),
      ],
    }),
    shapeLayer({
      ...common,
      name: 'circle',
      shapes: [
        ellipse(CIRCLE_SIZE),
        drawn(keyframes([36, 0, [0.5, 0, 0.2, 1]], [60, 100])),
        stroke(GREEN, fixed(64)),
      ],
    }),
    shapeLayer({
      ...common,
      name: 'disc',
      scale: keyframes([35, [0, 0], [0.2, 0.6, 0.4, 1]], [47, [100, 100]]),
      shapes: [ellipse(CIRCLE_SIZE), fill(WHITE)],
    }),
  ],
}
