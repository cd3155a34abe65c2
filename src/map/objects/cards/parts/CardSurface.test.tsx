import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createPortal } from 'react-dom'
import { expect, it, vi } from 'vitest'
import { CardSurface } from './CardSurface'

it('responds to taps on the card, but not to those in a dialog that it has opened', async () => {
  const onClick = vi.fn()
  render(
    <CardSurface onClick={onClick}>
      The bench
      {createPortal(<button type="button">In a dialog</button>, document.body)}
    </CardSurface>,
  )
  await userEvent.click(screen.getByRole('button'))
  expect(onClick).not.toHaveBeenCalled()
  await userEvent.click(screen.getByText('The bench'))
  expect(onClick).toHaveBeenCalledOnce()
})
