import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { AdjustableAvatarList } from './AdjustableAvatarList'

/** Stands in for the browser's `ResizeObserver`: the test sets the width. */
let notify: (entries: object[]) => void

class SimulatedObserver {
  constructor(listener: typeof notify) {
    notify = listener
  }
  observe() {}
  disconnect() {}
}

const resize = (width: number) =>
  act(() => {
    notify([{ contentRect: { width } }])
    vi.advanceTimersByTime(120)
  })

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('ResizeObserver', SimulatedObserver)
})
afterEach(() => vi.useRealTimers())

const avatars = ['ada', 'bruno', 'cleo', 'dev', 'emma', 'finn', 'grace'].map((name) => ({ name }))

it('shows as many as fit and counts the others, even after its page was hidden', () => {
  const onOverflowClick = vi.fn()
  const { container } = render(
    <AdjustableAvatarList
      avatars={avatars}
      avatarSize={24}
      numberOfAvatars={104}
      onOverflowClick={onOverflowClick}
    />,
  )
  expect(container.textContent).toBe('')
  resize(200)
  expect(container.textContent).toBe('ABCDE+99')
  resize(0)
  expect(container.textContent).toBe('ABCDE+99')
  resize(168)
  expect(container.textContent).toBe('ABCD99+')
  fireEvent.click(screen.getByRole('button', { name: '99+' }))
  expect(onOverflowClick).toHaveBeenCalledOnce()
})
