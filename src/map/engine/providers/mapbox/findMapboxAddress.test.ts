import { expect, it } from 'vitest'
import { findMapboxAddress } from './findMapboxAddress'

it.each([
  ['a style', 'styles/mapbox/streets-v9', 'styles/v1/mapbox/streets-v9?'],
  ['its icons', 'sprites/mapbox/streets-v9@2x.png', 'styles/v1/mapbox/streets-v9/sprite@2x.png?'],
  ['a list of them', 'sprites/mapbox/streets-v9.json', 'styles/v1/mapbox/streets-v9/sprite.json?'],
  ['letters', 'fonts/mapbox/DIN Pro/0-255.pbf', 'fonts/v1/mapbox/DIN Pro/0-255.pbf?'],
  ['the land', 'mapbox.streets-v7,mapbox.terrain-v2', 'v4/mapbox.streets-v7,mapbox.terrain-v2.json?secure&'],
])('knows where Mapbox has %s', (_, name, address) => {
  expect(findMapboxAddress(`mapbox://${name}`, 'pk.made-up')).toBe(
    `https://api.mapbox.com/${address}access_token=pk.made-up`,
  )
})
