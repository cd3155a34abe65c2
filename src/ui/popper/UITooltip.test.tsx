import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { UITooltip } from './UITooltip'

const onClick = vi.fn()
const onClickAway = vi.fn()
const onClickCard = vi.fn()

const draw = (isOpen: boolean) => (
  // biome-ignore lint/a11y: only records the taps that reach it
  <div onClick={onClickCard}>
    <UITooltip isOpen={isOpen} tooltipContent="On the hour" onClick={onClick} onClickAway={onClickAway}>
      <button type="button">Raids</button>
    </UITooltip>
    <p>Elsewhere</p>
  </div>
)

it('describes its button while it is open', async () => {
  const { rerender } = render(draw(true))
  const button = screen.getByText('Raids')
  const bubble = (await screen.findByText('On the hour')).closest('[role="tooltip"]')!
  expect(button.getAttribute('aria-describedby')).toBe(bubble.id)
  rerender(draw(false))
  expect(button.hasAttribute('aria-describedby')).toBe(false)
  await waitFor(() => expect(bubble.isConnected).toBe(false))
})

it('reports taps on it, which go no further, and everything that should close it', async () => {
  render(draw(true))
  const bubble = await screen.findByText('On the hour')
  fireEvent.pointerUp(bubble)
  fireEvent.click(bubble)
  expect([onClick, onClickAway, onClickCard].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 0])

  const ways = [
    () => userEvent.click(screen.getByText('Elsewhere')),
    () => userEvent.keyboard('{Escape}'),
    simulateIonBackEvent,
  ]
  for (const [times, close] of ways.entries()) {
    await close()
    expect(onClickAway).toHaveBeenCalledTimes(times + 1)
  }
  // A tap on the tooltip's own button doesn't count as a tap outside it.
  await userEvent.click(screen.getByText('Raids'))
  expect(onClickAway).toHaveBeenCalledTimes(ways.length)
  expect(onClick).toHaveBeenCalledOnce()
})
