import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TestIds } from '../test-ids'
import { UIDelayedSpinner } from './UIDelayedSpinner'

const spinner = () => document.querySelector(`[data-test-id=${TestIds.IonSpinnerId}]`)
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('waits 300 ms, so that a fast load shows no spinner', () => {
  render(<UIDelayedSpinner />)
  pass(299)
  expect(spinner()).toBeNull()
  pass(1)
  expect(spinner()).toBeTruthy()
})

it('shows at once without a delay', () => {
  render(<UIDelayedSpinner delayMs={0} />)
  expect(spinner()).toBeTruthy()
})

it('continues the delay of the spinner that it replaces', () => {
  const { rerender } = render(<UIDelayedSpinner key="data" />)
  pass(200)
  rerender(<UIDelayedSpinner key="code" />)
  pass(99)
  expect(spinner()).toBeNull()
  pass(1)
  expect(spinner()).toBeTruthy()
})

it('shows at once when it replaces a visible spinner, but not when it comes later', async () => {
  const { rerender } = render(<UIDelayedSpinner key="position" />)
  pass(300)
  rerender(<UIDelayedSpinner key="page" />)
  expect(spinner()).toBeTruthy()
  rerender(<p>Page</p>)
  await Promise.resolve()
  rerender(<UIDelayedSpinner />)
  expect(spinner()).toBeNull()
})
