import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { PlayerGuidelinesDialog } from './PlayerGuidelinesDialog'

it('leads to the guidelines and takes an answer', async () => {
  const [accept, dismiss, close] = [vi.fn(), vi.fn(), vi.fn()]
  render(
    <PlayerGuidelinesDialog
      isOpen
      renderDialogHeader={() => null}
      acceptGuidelines={accept}
      dismissGuidelines={dismiss}
      closeDialog={close}
    />,
  )
  const link = screen.getByRole('link', { name: 'Tessary Explore Player Guidelines' })
  expect(link.getAttribute('href')).toBe(EXTERNAL_LINKS.PLAYER_GUIDELINES_URL)

  await userEvent.click(screen.getByRole('button', { name: 'I UNDERSTAND AND AGREE' }))
  expect(accept).toHaveBeenCalledOnce()
  await userEvent.click(screen.getByRole('button', { name: 'No thanks' }))
  expect(dismiss).toHaveBeenCalledOnce()
  expect(close).not.toHaveBeenCalled()
})
