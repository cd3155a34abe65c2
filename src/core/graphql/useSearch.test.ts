import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { delay } from '../time/timeout'
import { useSearch } from './useSearch'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

/** Each search takes a second. */
function start(options: { pauseMs?: number; isLive?: boolean } = {}) {
  const find = vi.fn(async (text: string, _signal: AbortSignal) => {
    await delay(1000)
    if (text === 'fail') throw new Error('No answer')
    return text === 'none' ? [] : [`${text} Park`]
  })
  const report = vi.fn()
  const { result, unmount } = renderHook(() => useSearch({ find, report, ...options }))
  const type = async (text: string, ms = 0) => {
    act(() => void result.current.changeText(text))
    await pass(ms)
  }
  const getState = () => {
    const { searchedText, found, hasFailed } = result.current
    return hasFailed ? 'failed' : [searchedText, ...found].join(': ')
  }
  return { find, report, type, getState, unmount, getAsked: () => find.mock.calls.map(([text]) => text) }
}

it('searches after a pause in typing, and leaves the old results until the newest answer is there', async () => {
  const { find, type, getState, getAsked } = start()
  await type('e', 499)
  await type('elm ', 1499)
  expect(getState()).toBe('')
  await pass(1)
  expect(getState()).toBe('elm: elm Park')

  await type('oa', 600)
  await type('oak', 1499)
  expect(getState()).toBe('elm: elm Park')
  expect(find.mock.calls[1]![1].aborted, 'the overtaken request is cancelled').toBe(true)
  await pass(1)
  expect(getState()).toBe('oak: oak Park')
  expect(getAsked()).toEqual(['elm', 'oa', 'oak'])

  await type('ash', 600)
  await type(' ')
  expect(getState(), 'everything shows again at once').toBe('')
  await pass(5000)
  expect(getState()).toBe('')
})

it('repeats a search that failed offline when the network returns, for what is in the field by then', async () => {
  const { type, getState, getAsked } = start()
  await type('fail', 1500)
  await type('oak', 100)
  act(() => void window.dispatchEvent(new Event('online')))
  await pass(1500)
  expect(getState()).toBe('oak: oak Park')
  act(() => void window.dispatchEvent(new Event('online')))
  await pass(1500)
  expect(getAsked()).toEqual(['fail', 'oak'])
})

it('tells a failure from finding nothing, and carries on', async () => {
  const { report, type, getState } = start()
  await type('none', 1500)
  expect(getState()).toBe('none')
  await type('fail', 1500)
  expect(getState()).toBe('failed')
  expect(report).toHaveBeenCalledExactlyOnceWith(new Error('No answer'))
  await type('elm', 1500)
  expect(getState()).toBe('elm: elm Park')
})

it('can search while somebody types: with the first letter, then after each pause, and for the last text', async () => {
  const { type, getState, getAsked } = start({ isLive: true, pauseMs: 200 })
  await type('w', 90)
  await type('wi', 90)
  await type('wil', 90)
  await type('will', 90)
  await type('willo', 10)
  await type('willow', 1200)
  expect(getAsked()).toEqual(['w', 'wil', 'willow'])
  expect(getState()).toBe('willow: willow Park')
})

it('is cancelled when its page closes, and reports nothing', async () => {
  const { find, report, type, unmount } = start({ isLive: true })
  await type('fail', 10)
  unmount()
  expect(find.mock.lastCall![1].aborted).toBe(true)
  await pass(5000)
  expect(report).not.toHaveBeenCalled()
})
