type Value = number | number[]

/** A property with a fixed value, or one that changes with `keyframes`. */
type Property = { a: 0; k: Value } | { a: 1; k: object[] }

/** The easing from one keyframe to the next, as CSS writes it: `cubic-bezier(x1, y1, x2, y2)`. */
type Easing = [x1: number, y1: number, x2: number, y2: number]

export type Color = [red: number, green: number, blue: number]

type Point = [x: number, y: number]

const STEADY: Easing = [0.33, 0.33, 0.67, 0.67]

export const fixed = (value: Value): Property => ({ a: 0, k: value })

/** Each keyframe consists of its frame, its value and the easing to the next one. */
export const keyframes = (
  ...frames: [frame: number, value: Value, easing?: Easing | 'hold'][]
): Property => ({
  a: 1,
  k: frames.map(([t, value, easing = STEADY]) => ({
    t,
    s: [value].flat(),
    ...(easing === 'hold'
      ? { h: 1 }
      : { o: { x: easing[0], y: easing[1] }, i: { x: easing[2], y: easing[3] } }),
  })),
})

const paint = (color: Color) => fixed([...color.map((part) => part / 255), 1])

export const fill = (color: Color) => ({ ty: 'fl', c: paint(color), o: fixed(100), r: 1 })

/** Goes from one colour to the other, between two points or from the middle outwards. */
export const gradientFill = (
  kind: 'linear' | 'radial',
  [from, to]: [Color, Color],
  start: Point,
  end: Point,
) => ({
  ty: 'gf',
  t: kind === 'linear' ? 1 : 2,
  g: { p: 2, k: fixed([from, to].flatMap((color, at) => [at, ...color.map((part) => part / 255)])) },
  s: fixed(start),
  e: fixed(end),
  o: fixed(100),
  r: 1,
})

/** With round ends and corners. */
export const stroke = (color: Color, width: Property) => ({
  ty: 'st',
  c: paint(color),
  o: fixed(100),
  w: width,
  lc: 2,
  lj: 2,
})

export const ellipse = (width: number, height = width) => ({
  ty: 'el',
  s: fixed([width, height]),
  p: fixed([0, 0]),
})

export const rectangle = (width: number, height: number, radius: number) => ({
  ty: 'rc',
  s: fixed([width, height]),
  p: fixed([0, 0]),
  r: fixed(radius),
})

/** `leaving` and `arriving` bend the line behind and before each point. */
const path = (
  points: Point[],
  isClosed: boolean,
  leaving: Point[] = points.map(() => [0, 0]),
  arriving = leaving,
) => ({ ty: 'sh', ks: { a: 0, k: { c: isClosed, v: points, o: leaving, i: arriving } } })

export const polygon = (corners: Point[]) => path(corners, true)

export const line = (points: Point[]) => path(points, false)

/** The quarter of a disc above and to the right of its centre. */
export const quarterDisc = (radius: number) => {
  // With this factor, a Bézier curve looks like a quarter of a circle.
  const bend = 0.5523 * radius
  const middle: Point = [0, 0]
  return path(
    [middle, [0, -radius], [radius, 0]],
    true,
    [middle, [bend, 0], middle],
    [middle, middle, [0, -bend]],
  )
}

/** Shows only a part of the shape before it, as if it were being drawn, in percent of its length. */
export const drawn = (end: Property) => ({ ty: 'tm', s: fixed(0), e: end, o: fixed(0), m: 1 })

interface Layer {
  name?: string
  /** The first frame in which the layer shows, and the one in which it is gone. */
  frames: [from: number, to: number]
  position: Property | { s: true; x: Property; y: Property }
  /** In degrees. */
  rotation?: Property
  /** In percent, as is the opacity. */
  scale?: Property
  opacity?: Property
  /** A shape, followed by its fill or stroke. */
  shapes: object[]
}

export const shapeLayer = ({
  name,
  frames: [ip, op],
  position,
  rotation = fixed(0),
  scale = fixed([100, 100]),
  opacity = fixed(100),
  shapes,
}: Layer) => ({
  ddd: 0,
  ty: 4,
  nm: name,
  ks: { o: opacity, r: rotation, p: position, a: fixed([0, 0]), s: scale },
  shapes: [
    {
      ty: 'gr',
      it: [
        ...shapes,
        { ty: 'tr', p: fixed([0, 0]), a: fixed([0, 0]), s: fixed([100, 100]), r: fixed(0), o: fixed(100) },
      ],
    },
  ],
  ip,
  op,
  st: 0,
  bm: 0,
})
