import {
  type Color,
  ellipse,
  fill,
  fixed,
  gradientFill,
  keyframes,
  quarterDisc,
  rectangle,
  shapeLayer,
} from '@/ui/animations/shapeLayer'
import type { VectorAnimation } from '@/ui/animations/VectorAnimation'

const ACCENT: Color = [22, 188, 240]
const WHITE: Color = [255, 255, 255]
const SIZE = 600
const RADIUS = 280
const FRAMES = { ip: 0, op: 246 }

const common = { frames: [FRAMES.ip, FRAMES.op] as [number, number], position: fixed([SIZE / 2, SIZE / 2]) }

/** The frames in which the rings start, and how many frames each takes. */
const RING_STARTS = [0, 52, 110, 161]
const RING_FRAMES = 85

const drawRing = (start: number, index: number) =>
  shapeLayer({
    ...common,
    name: `ring ${index + 1}`,
    frames: [start, start + RING_FRAMES],
    scale: keyframes([start, [20, 20], [0.2, 0.4, 0.6, 1]], [start + RING_FRAMES, [100, 100]]),
    opacity: keyframes([start, 50], [start + RING_FRAMES, 0]),
    shapes: [ellipse(2 * RADIUS), gradientFill('radial', [WHITE, ACCENT], [0, 0], [RADIUS, 0])],
  })

/** A radar that searches around the person. */
export const TEAM_UP_RADAR_ANIMATION: VectorAnimation = {
  nm: '50km Radius',
  v: '5.9.0',
  fr: 30,
  ...FRAMES,
  w: SIZE,
  h: SIZE,
  ddd: 0,
  assets: [],
  layers: [
    shapeLayer({ ...common, name: 'person', shapes: [ellipse(44), fill(ACCENT)] }),
    ...RING_STARTS.map(drawRing),
    // Lies over the sweep, so that its white end becomes as pale as the rest.
    shapeLayer({
      ...common,
      name: 'surroundings',
      opacity: fixed(10),
      shapes: [ellipse(2 * RADIUS), fill(ACCENT)],
    }),
    shapeLayer({
      ...common,
      name: 'sweep',
      rotation: keyframes([FRAMES.ip, 0], [FRAMES.op, 4 * 360]),
      shapes: [quarterDisc(RADIUS), gradientFill('linear', [ACCENT, WHITE], [RADIUS, 0], [0, -0.4 * RADIUS])],
    }),
    shapeLayer({ ...common, name: 'background', shapes: [rectangle(SIZE, SIZE, 0), fill(WHITE)] }),
  ],
}
