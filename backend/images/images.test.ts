// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '../createBackend'

const { fetch } = createBackend()

const load = async (path: string) => {
  const response = await fetch(new Request(`http://localhost${path}`))
  return { status: response!.status, bytes: Buffer.from(await response!.arrayBuffer()) }
}

it.each([
  ['/images/people/ada', 600],
  ['/images/people/ada?size=48', 48],
  ['/images/places/mill?size=52.5', 53],
  ['/static/images/live_event/header.png?size=9999', 1200],
])('%s is %i pixels wide', async (path, size) => {
  const { bytes } = await load(path)
  // A PNG's header says its width and height here.
  expect([bytes.readUInt32BE(16), bytes.readUInt32BE(20)]).toEqual([size, size])
})

it('gives each name a picture of its own, always the same', async () => {
  const [ada, again, bruno] = await Promise.all(
    ['ada', 'ada', 'bruno'].map((name) => load(`/images/people/${name}?size=48`)),
  )
  expect(again!.bytes).toEqual(ada!.bytes)
  expect(bruno!.bytes).not.toEqual(ada!.bytes)
})

it.each([
  ['/images/people/ada?size=big', 400],
  ['/images/no-such-upload', 404],
])('%s is answered with %i', async (path, status) => {
  expect((await load(path)).status).toBe(status)
})
