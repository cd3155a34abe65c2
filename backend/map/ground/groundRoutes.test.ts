// @vitest-environment node
import { createHash } from 'node:crypto'
import { expect, it } from 'vitest'
import { groundRoutes } from './groundRoutes'

const ORIGIN = 'https://made-up.example'
const KEY = '3f1c0a7be2d94586af0e6b7d21c8935e4a6f7b10'

/** Signs a bundle for area 337, whose first column is 4096. */
const signature = (column: number) => {
  const digest = createHash('sha1').update(`${KEY}/337/13/${column}/2723/15`).digest('base64')
  return encodeURIComponent(digest.replaceAll('/', '-'))
}

it.each([
  ['a bundle of the area', `0337/${signature(4096)}`, 200],
  ['an epoch that is too short', `337/${signature(4096)}`, 404],
  ['the signature for another area', `0336/${signature(4096)}`, 404],
  ['a bundle beyond the area', `0337/${signature(4095)}`, 404],
])('responds correctly to %s', async (_, path, status) => {
  const response = await groundRoutes['/maps/ground/']!(
    new Request(`${ORIGIN}/maps/ground/${path}`),
    {} as never,
  )
  expect(response!.status).toBe(status)
})
