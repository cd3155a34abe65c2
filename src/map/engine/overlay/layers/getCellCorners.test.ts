import { expect, it } from 'vitest'
import { s2CellToken } from '../../../../../backend/map/objects/s2CellToken'
import { getCellCorners } from './getCellCorners'

const round = (corners: [number, number][]) =>
  corners.map((corner) => corner.map((degrees) => Number(degrees.toFixed(3))))

it('finds the corners of a quarter of one of the earth’s six faces', () => {
  const corners = [
    [0, 0],
    [0, 45],
    [45, 35.264],
    [45, 0],
  ]
  expect(round(getCellCorners('14'))).toEqual(corners)
})

it.each([
  ['London', 51.4769, 0.001],
  ['Sydney', -33.86, 151.2],
  ['Quito', -0.18, -78.47],
  ['Longyearbyen', 78.22, 15.65],
  ['the South Pole station', -89.9, 30],
  ['Honolulu', 21.3, -157.86],
])('the cell of %s lies around it', (_, lat, lng) => {
  const corners = getCellCorners(s2CellToken(lat, lng, 14))
  const [lngs, lats] = [0, 1].map((part) => corners.map((corner) => corner[part]!)) as [number[], number[]]
  expect(Math.min(...lngs)).toBeLessThan(lng)
  expect(Math.max(...lngs)).toBeGreaterThan(lng)
  expect(Math.min(...lats)).toBeLessThan(lat)
  expect(Math.max(...lats)).toBeGreaterThan(lat)
  expect(Math.max(...lats) - Math.min(...lats)).toBeLessThan(0.02)
})

it.each([
  ['east', 179.99, 180],
  ['west', -179.99, -180],
])('a cell in the far %s that ends at the 180th meridian stays on its side', (_, lng, edge) => {
  const lngs = getCellCorners(s2CellToken(10, lng, 8)).map(([corner]) => corner)
  expect(lngs.filter((corner) => corner === edge)).toHaveLength(2)
  expect(lngs.every((corner) => Math.sign(corner) === Math.sign(edge))).toBe(true)
})

it.each(['', '1', 'sea', 'f4', '0', '12345678901234567'])('“%s” is no cell with corners', (token) => {
  expect(getCellCorners(token)).toEqual([])
})
