import { renderHook } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'

const createPart = (load: () => Promise<unknown>) => ({ preload: vi.fn(load) })
const list = createPart(async () => {})
const photos = createPart(() => Promise.reject(new Error('Offline')))
const map = createPart(() => new Promise(() => {}))
const form = createPart(async () => {})
const PARTS = [list, photos, map, form]
const countLoads = () => PARTS.map(({ preload }) => preload.mock.calls.length)

async function start() {
  vi.resetModules()
  const { usePreload } = await import('./usePreload')
  renderHook(() => usePreload(PARTS))
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
})

it('loads one part after the other, even if one fails or never comes, and again when the network returns', async () => {
  await start()
  await vi.advanceTimersByTimeAsync(4900)
  expect(countLoads()).toEqual([0, 0, 0, 0])
  await vi.advanceTimersByTimeAsync(200)
  expect(countLoads()).toEqual([1, 1, 1, 0])
  await vi.advanceTimersByTimeAsync(20_000)
  expect(countLoads()).toEqual([1, 1, 1, 1])
  window.dispatchEvent(new Event('online'))
  await vi.advanceTimersByTimeAsync(5000)
  expect(countLoads()).toEqual([2, 2, 2, 1])
})

it('loads nothing for people who save data', async () => {
  vi.stubGlobal('navigator', { connection: { saveData: true } })
  await start()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(countLoads()).toEqual([0, 0, 0, 0])
})
