import { renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useLoadAhead } from './useLoadAhead'

let asked: string[]
let answer: () => void
const createPart = (name: string) => ({
  loadAhead() {
    asked.push(name)
    return new Promise<void>((_, reject) => {
      answer = reject
    })
  },
})

beforeEach(() => {
  vi.useFakeTimers()
  asked = []
})
afterEach(() => vi.useRealTimers())

it('loads one part after the other, also when one fails', async () => {
  renderHook((parts) => useLoadAhead(parts), { initialProps: [createPart('list'), createPart('form')] })
  await vi.advanceTimersByTimeAsync(4900)
  expect(asked).toEqual([])
  await vi.advanceTimersByTimeAsync(200)
  expect(asked).toEqual(['list'])
  answer()
  await vi.advanceTimersByTimeAsync(0)
  expect(asked).toEqual(['list', 'form'])
  answer()
})

it('loads nothing for who saves data', async () => {
  vi.stubGlobal('navigator', { connection: { saveData: true } })
  const { unmount } = renderHook((part) => useLoadAhead(part), { initialProps: createPart('list') })
  await vi.advanceTimersByTimeAsync(60_000)
  expect(asked).toEqual([])
  unmount()
})
