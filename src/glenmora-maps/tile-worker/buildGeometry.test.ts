import { chunk, sumBy } from 'es-toolkit'
import { Triangle, Vector3 } from 'three'
import { expect, it } from 'vitest'
import { GroundWriter } from '../../../backend/map/ground/GroundWriter'
import { buildGeometry } from './buildGeometry'
import { EXTENT } from './GROUND_KINDS'
import type { TileGeometryLayer } from './TileGeometry'

/** The places are in quarters of the tile, from its upper left corner. */
const toSteps = (places: [x: number, y: number][]) =>
  places.map(([x, y]): [number, number] => [(x * EXTENT) / 4, (y * EXTENT) / 4])

/** Each vertex as its place and its normal. */
const getVertices = ({ count, stride, buffer }: TileGeometryLayer) =>
  Array.from({ length: count }, (_, index) => [...buffer.subarray(index * stride, (index + 1) * stride)])

it('the walls of a house face away from it, and the roof lies on them', () => {
  const ground = new GroundWriter(100)
  const corners = toSteps([
    [1, 1],
    [3, 1],
    [3, 3],
    [1, 3],
  ])
  ground.add('house', [corners], 2)
  const { building } = buildGeometry(ground.finish(), { buildingBase: 0, buildingMeters: 5 }).layers
  const vertices = getVertices(building)
  expect(new Set(vertices.map(([, , z]) => z!.toFixed(3)))).toEqual(new Set(['0.000', '0.100']))
  const isOutside = ([x, y, , right, up, top]: number[]) => (x! - 0.5) * right! + (y! - 0.5) * up! + top! > 0
  expect(vertices.every(isOutside)).toBe(true)
  // Only the front of a triangle is drawn.
  for (let at = 0; at < building.index.length; at += 3) {
    const corners = [...building.index.subarray(at, at + 3)].map((vertex) => vertices[vertex]!)
    const [a, b, c] = corners.map(([x, y, z]) => new Vector3(x, y, z))
    const front = new Triangle(a, b, c).getNormal(new Vector3())
    expect(front.toArray()).toEqual(corners[0]!.slice(3).map((part) => expect.closeTo(part, 5)))
  }
})

it('a house that goes on in the next tile has no wall between, and a park none of its ponds', () => {
  const ground = new GroundWriter(100)
  const square = (from: number, to: number) =>
    toSteps([
      [from, from],
      [to, from],
      [to, to],
      [from, to],
    ])
  ground.add('house', [square(0, 1)], 1)
  ground.add('park', [square(0, 4), square(1, 3)])
  const { building, park } = buildGeometry(ground.finish(), {}).layers
  const walls = getVertices(building).filter(([, , , , , up]) => !up)
  expect(walls).toHaveLength(2 * 4)
  const places = getVertices(park).map(([x, y, z]) => new Vector3(x, y, z))
  const corners = chunk([...park.index], 3).map((triangle) => triangle.map((vertex) => places[vertex]!))
  expect(sumBy(corners, ([a, b, c]) => new Triangle(a, b, c).getArea())).toBeCloseTo(0.75, 5)
})

it.each([
  [100, 0.08],
  [10_000, 0.01],
])('on a tile of %i m, a street is so wide that people see it', (tileMeters, width) => {
  const ground = new GroundWriter(tileMeters)
  ground.add('roadL', [
    toSteps([
      [0, 2],
      [4, 2],
    ]),
  ])
  const heights = getVertices(buildGeometry(ground.finish(), {}).layers.road).map(([, y]) => y!)
  expect(Math.max(...heights) - Math.min(...heights)).toBeCloseTo(width, 5)
})

it.each([
  [[1, 1], [3, 3], -Math.PI / 4],
  [[3, 3], [1, 1], -Math.PI / 4],
  [[3, 1], [1, 3], Math.PI / 4],
] as const)('nobody reads the name of a road upside down: from %j to %j', (from, to, angle) => {
  const ground = new GroundWriter(100)
  ground.addName('roadName', 'Elm Way', 7000, toSteps([[...from], [...to]]))
  const { roadLabels } = buildGeometry(ground.finish(), { labelEnabled: true })
  expect(roadLabels).toMatchObject([{ name: 'Elm Way', position: [0.5, 0.5, 0.003], orientation: angle }])
  expect(buildGeometry(ground.finish(), {}).roadLabels).toEqual([])
})
