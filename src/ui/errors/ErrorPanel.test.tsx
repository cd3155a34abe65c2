import { act, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ErrorPanel } from './ErrorPanel'

it('has the close button above the reload button, and calls `onMount` once', async () => {
  const [close, reload, onMount] = [vi.fn(), vi.fn(), vi.fn()]
  const panel = <ErrorPanel errorMessage="No clubs today" close={close} reload={reload} onMount={onMount} />
  const { rerender } = render(panel)
  rerender(panel)
  expect(onMount).toHaveBeenCalledOnce()

  const buttons = [...document.querySelectorAll('button')]
  expect(buttons.map((button) => button.textContent)).toEqual(['Close', 'Reload'])
  await act(async () => screen.getByText('Reload').click())
  expect([close.mock.calls.length, reload.mock.calls.length]).toEqual([0, 1])
})

it.each([
  ['says so', undefined, 'You are offline'],
  ['keeps its own message if it comes with an explanation', 'Allow it in the settings', 'No camera'],
])('offline, it %s', (_, errorExplanation, message) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  render(<ErrorPanel errorMessage="No camera" errorExplanation={errorExplanation} />)
  expect(screen.getByText(message)).toBeTruthy()
})
