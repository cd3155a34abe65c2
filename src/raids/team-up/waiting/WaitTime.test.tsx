import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type TeamUpFlow, TeamUpFlowContext } from '../TeamUpFlowContext'
import { WaitTime } from './WaitTime'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it.each([
  [90.4, '1:30', '1:31'],
  [7, '0:07', '0:08'],
  [4500, '75:00', '75:01'],
  // The clock of the device is a little behind.
  [-3, '0:00', '0:00'],
])('after %s s it shows %s, and then %s', (seconds, now, then) => {
  const queueingSince = new Date(Date.now() - 1000 * seconds).toISOString()
  const flow = { status: { queueingSince } } as TeamUpFlow
  const { container } = render(<WaitTime />, {
    wrapper: ({ children }) => <TeamUpFlowContext value={flow}>{children}</TeamUpFlowContext>,
  })
  expect(container.textContent).toBe(`Wait time${now}`)
  act(() => vi.advanceTimersByTime(1000))
  expect(container.textContent).toBe(`Wait time${then}`)
})
