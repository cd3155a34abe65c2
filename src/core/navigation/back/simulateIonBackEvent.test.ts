import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  BACK_EVENT,
  type BackEventDetail,
  type BackHandler,
  simulateIonBackEvent,
} from './simulateIonBackEvent'

const listen = (priority: number, handler: BackHandler, level = 0) =>
  document.addEventListener(
    BACK_EVENT,
    (event) => (event as CustomEvent<BackEventDetail>).detail.register(priority, handler, { level }),
    { signal: listening.signal },
  )

let listening: AbortController
beforeEach(() => {
  listening = new AbortController()
})
afterEach(() => listening.abort())

it('goes to the top layer, there to the highest priority, and on to the next handler if that one lets it', () => {
  const calls: string[] = []
  expect(simulateIonBackEvent()).toBe(false)

  listen(0, () => void calls.push('page'))
  expect(simulateIonBackEvent()).toBe(false)

  listen(100, () => void calls.push('older dialog'))
  listen(100, () => void calls.push('newer dialog'))
  expect(simulateIonBackEvent()).toBe(true)

  listen(200, (next) => next())
  simulateIonBackEvent()
  expect(calls).toEqual(['page', 'newer dialog', 'newer dialog'])

  listen(10, () => void calls.push('question over all'), 1)
  simulateIonBackEvent()
  expect(calls.at(-1)).toBe('question over all')
})

it('ignores presses while a handler is running, and survives a handler that fails', async () => {
  const report = vi.spyOn(console, 'error').mockReturnValue()
  let finish = (_error: Error) => {}
  const handler = vi.fn(
    () =>
      new Promise((_, reject) => {
        finish = reject
      }),
  )
  listen(1, handler)
  simulateIonBackEvent()
  expect(simulateIonBackEvent()).toBe(true)
  expect(handler).toHaveBeenCalledOnce()

  finish(new Error('closed badly'))
  await vi.waitFor(() => expect(report).toHaveBeenCalledOnce())
  simulateIonBackEvent()
  expect(handler).toHaveBeenCalledTimes(2)
})
