import type { WatchPositionCallback } from '@capacitor/geolocation'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { fetchPositionOnce } from './fetchPositionOnce'

/** An iPhone: the test decides when a watch starts, and reports the positions. */
const phone = vi.hoisted(() => {
  const watches: { report: WatchPositionCallback; start(id: string): void; fail(error: Error): void }[] = []
  const cleared: string[] = []
  const method = (name: string, rtype: string) => ({ name, rtype })
  const runtime = {
    PluginHeaders: [
      {
        name: 'Geolocation',
        methods: [method('watchPosition', 'callback'), method('clearWatch', 'promise')],
      },
    ],
    nativeCallback: (_plugin: string, _method: string, _options: object, report: WatchPositionCallback) =>
      new Promise<string>((start, fail) => watches.push({ report, start, fail })),
    nativePromise: async (_plugin: string, _method: string, { id }: { id: string }) => cleared.push(id),
  }
  Object.assign(globalThis, { Capacitor: runtime, webkit: { messageHandlers: { bridge: {} } } })
  return { watches, cleared }
})

const here = { timestamp: 7, coords: { latitude: 1, longitude: 2 } } as never

/** Runs all promise callbacks and timers that are due. */
const settle = () => vi.advanceTimersByTimeAsync(0)

const nextWatch = async () => {
  await settle()
  expect(phone.watches).toHaveLength(1)
  return phone.watches.pop()!
}

beforeEach(() => {
  vi.useFakeTimers()
  phone.cleared.length = 0
})
afterEach(() => {
  vi.useRealTimers()
})

it('gives all who ask at once the first position, and stops looking', async () => {
  const both = [fetchPositionOnce({ timeout: 5000 }), fetchPositionOnce()]
  const watch = await nextWatch()
  watch.start('1')
  watch.report(here)
  watch.report(null, new Error('late'))
  expect(await Promise.all(both)).toEqual([here, here])
  await settle()
  expect(phone.cleared).toEqual(['1'])

  const next = fetchPositionOnce()
  const nextOne = await nextWatch()
  nextOne.start('2')
  nextOne.report(here)
  await next
  await settle()
  expect(phone.cleared).toEqual(['1', '2'])
})

it('waits 2 seconds for a watch that has no id yet, and still stops it later', async () => {
  const first = fetchPositionOnce()
  const slow = await nextWatch()
  slow.report(here)
  await first
  await vi.advanceTimersByTimeAsync(1999)
  expect(fetchPositionOnce()).toBe(first)
  await vi.advanceTimersByTimeAsync(1)

  const next = fetchPositionOnce()
  expect(next).not.toBe(first)
  slow.start('slow')
  await settle()
  expect(phone.cleared).toEqual(['slow'])
  const watch = await nextWatch()
  watch.start('next')
  watch.report(here)
  await next
  await settle()
  expect(phone.cleared).toContain('next')
})

it.each([
  [
    'cannot look',
    (watch: (typeof phone.watches)[0]) => watch.fail(new Error('no permission')),
    'no permission',
  ],
  ['gives up', (watch) => watch.report(null, new Error('timed out')), 'timed out'],
  ['reports nothing', (watch) => watch.report(null), 'no position found'],
])('fails when the phone %s, and asks it again the next time', async (_, answer, message) => {
  const position = fetchPositionOnce()
  const watch = await nextWatch()
  answer(watch)
  watch.start('1')
  await expect(position).rejects.toThrow(message)
  await settle()

  const next = fetchPositionOnce()
  const nextOne = await nextWatch()
  nextOne.start('2')
  nextOne.report(here)
  expect(await next).toBe(here)
  await settle()
})
