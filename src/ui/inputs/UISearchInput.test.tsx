import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useSearch } from '@/core/graphql/useSearch'
import { delay } from '@/core/time/timeout'
import { typeText } from '../../../testing/typeText'
import { UISearchInput } from './UISearchInput'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function Parks() {
  const search = useSearch({ find: (text) => delay(1000).then(() => [`${text} Park`]), report: () => {} })
  return (
    <>
      <UISearchInput search={search} />
      <output>{search.found}</output>
    </>
  )
}

it('shows that it is searching until the answer comes, and can then be cleared', async () => {
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
  const getClear = () => screen.queryByRole('button', { name: 'Clear' })
  render(<Parks />)
  typeText('Elm')
  await pass(1499)
  expect(getClear()).toBeNull()
  await pass(1)
  expect(screen.getByRole('status').textContent).toBe('Elm Park')
  expect(document.querySelector('[aria-live]')!.textContent).toBe('1 result found')
  fireEvent.click(getClear()!)
  expect(getClear()).toBeNull()
  expect(screen.getByRole('status').textContent).toBe('')
})
