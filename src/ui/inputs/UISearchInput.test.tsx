import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { typeText } from '../../../testing/typeText'
import { UISearchInput } from './UISearchInput'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
const clear = () => screen.queryByRole('button', { name: 'Clear' })

/** Each search takes as many seconds as its text has letters less than four. */
const fetchData = vi.fn(async (text: string) => {
  await new Promise((resolve) => setTimeout(resolve, (4 - text.length) * 1000))
  return [`${text} Park`]
})

it('searches once for a burst of letters, and drops the answer of a search that a newer one has replaced', async () => {
  const onDataFetched = vi.fn()
  render(<UISearchInput fetchData={fetchData} onDataFetched={onDataFetched} />)
  await pass(1000)
  expect(fetchData).not.toHaveBeenCalled()

  typeText('a')
  await pass(499)
  typeText('ab')
  await pass(500)
  typeText('abc')
  await pass(5000)
  expect(fetchData.mock.calls).toEqual([['ab'], ['abc']])
  expect(onDataFetched).toHaveBeenCalledExactlyOnceWith(['abc Park'], 'abc', false)

  typeText('abc')
  expect(clear(), 'nothing tells that it searches').toBeNull()
  await pass(5000)
  fireEvent.click(clear()!)
  expect(clear()).toBeNull()
  await pass(5000)
  expect(onDataFetched).toHaveBeenLastCalledWith([' Park'], '', false)
})
