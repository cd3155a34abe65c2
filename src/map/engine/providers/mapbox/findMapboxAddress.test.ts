import { expect, it } from 'vitest'
import { findMapboxAddress } from './findMapboxAddress'

it.each([
  ['a style', 'Style', 'styles/a/streets-v9', 'styles/v1/a/streets-v9?'],
  ['its icons', 'SpriteImage', 'sprites/a/streets-v9@2x.png', 'styles/v1/a/streets-v9/sprite@2x.png?'],
  ['a list of them', 'SpriteJSON', 'sprites/a/streets-v9.json', 'styles/v1/a/streets-v9/sprite@2x.json?'],
  ['it for old web views', 'SpriteJSON', 'sprites/a/streets-v9', 'styles/v1/a/streets-v9/sprite@2x.json?'],
  ['letters', 'Glyphs', 'fonts/a/DIN Pro/0-255.pbf', 'fonts/v1/a/DIN Pro/0-255.pbf?'],
  ['the land', 'Source', 'a.streets-v7,a.terrain-v2', 'v4/a.streets-v7,a.terrain-v2.json?secure&'],
] as const)('knows where Mapbox has %s', (_, type, name, address) => {
  expect(findMapboxAddress(`mapbox://${name}`, 'pk.made-up', type)).toBe(
    `https://api.mapbox.com/${address}access_token=pk.made-up`,
  )
})
