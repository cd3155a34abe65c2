import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { PictureRow } from './PictureRow'

it('is one button wherever it is tapped, except for controls, which keep their taps', async () => {
  const open = vi.fn()
  const leave = vi.fn()
  render(
    <PictureRow
      name="Bruno"
      details="Night owl"
      onClick={open}
      end={
        <button
          type="button"
          onClick={(event) => {
            event.stopPropagation()
            leave()
          }}
        >
          Leave
        </button>
      }
    />,
  )
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  expect(open).toHaveBeenCalledTimes(1)
  await userEvent.click(screen.getByText('Night owl'))
  expect(open).toHaveBeenCalledTimes(2)
  await userEvent.click(screen.getByRole('button', { name: 'Leave' }))
  expect(open).toHaveBeenCalledTimes(2)
  expect(leave).toHaveBeenCalledOnce()
})
