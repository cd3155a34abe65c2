import { expect, it } from 'vitest'
import { boundsToCoordinateStrings, formatCoordinates, parseLocationString } from './locationText'

it.each([
  ['[2.35, 48.85]', 48.85, 2.35],
  ['[-0.1276,51.5072]', 51.5072, -0.1276],
  ['[2.35]', Number.NaN, 2.35],
  ['', Number.NaN, Number.NaN],
])('reads the longitude first in "%s"', (text, latitude, longitude) => {
  expect(parseLocationString(text)).toEqual({ latitude, longitude })
})

it('writes the latitude of corners first', () => {
  const bounds = { sw: { lat: 1.5, lng: 2 }, ne: { lat: 3, lng: 4.25 } }
  expect(boundsToCoordinateStrings(bounds)).toEqual({ sw: '[1.5, 2]', ne: '[3, 4.25]' })
})

it('leaves out the minus sign for a place on the meridian', () => {
  expect(formatCoordinates({ lat: 51.4769, lng: -1e-9 })).toBe('51.476900, 0.000000')
})
