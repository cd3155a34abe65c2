import type { Point } from '@/core/geo/mercator'

/** The corners of a label's box, one after the other. */
export type Quad = readonly Point[]

/** A box of this size, centred on a point and turned around it. The angle grows counter-clockwise, and y upwards. */
export function labelQuad({ x, y }: Point, angle: number, width: number, height: number): Quad {
  const [cosine, sine] = [Math.cos(angle), Math.sin(angle)]
  const corners = [
    [-width, -height],
    [width, -height],
    [width, height],
    [-width, height],
  ] as const
  return corners.map(([right, up]) => ({
    x: x + (right * cosine - up * sine) / 2,
    y: y + (right * sine + up * cosine) / 2,
  }))
}

/** How far a quad reaches along a direction. */
function project(quad: Quad, { x, y }: Point): [from: number, to: number] {
  const places = quad.map((corner) => corner.x * x + corner.y * y)
  return [Math.min(...places), Math.max(...places)]
}

/** Two quads are apart if a line that is parallel to one of their sides separates them. */
export function polygonsOverlap(first: Quad, second: Quad): boolean {
  const sides = [first, second].flatMap((quad) => quad.map((from, index) => [from, quad[(index + 1) % 4]!]))
  return sides.every(([from, to]) => {
    const normal = { x: from!.y - to!.y, y: to!.x - from!.x }
    const [[firstFrom, firstTo], [secondFrom, secondTo]] = [project(first, normal), project(second, normal)]
    return Math.max(firstFrom, secondFrom) <= Math.min(firstTo, secondTo)
  })
}
