// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../createBackend'
import { MORE_POSTS, POSTS } from '../map/objects/kinds/words'

const { data, fetch } = createBackend()

const load = async (path: string) => {
  const response = await fetch(new Request(`http://localhost${path}`))
  return { status: response!.status, bytes: Buffer.from(await response!.arrayBuffer()) }
}

it.each([
  ['/images/places/mill', 600],
  ['/images/places/mill?size=52.5', 53],
  ['/static/images/live_event/header.png?size=9999', 1200],
])('%s is %i pixels wide', async (path, size) => {
  const { bytes } = await load(path)
  // This is where a PNG's header has its width and height.
  expect([bytes.readUInt32BE(16), bytes.readUInt32BE(20)]).toEqual([size, size])
})

it('gives everybody a face of their own, always the same', async () => {
  const { people, crowd } = data.accounts
  const loadFaces = () =>
    Promise.all(
      [...people, ...crowd].map(async ({ id }) => String((await load(`/images/people/${id}`)).bytes)),
    )
  const faces = await loadFaces()
  expect(await loadFaces()).toEqual(faces)
  expect(new Set(faces).size).toBe(faces.length)
})

it.each([...POSTS, ...MORE_POSTS])('has a drawing of the %s', async (picture) => {
  expect((await load(`/images/drawings/post-${picture}`)).status).toBe(200)
})

it.each([
  ['/images/places/mill?size=big', 400],
  ['/images/drawings/no-such-drawing', 404],
  ['/images/no-such-upload', 404],
])('%s is answered with %i', async (path, status) => {
  expect((await load(path)).status).toBe(status)
})
