import { render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { use } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'
import type { GetQuillmarDialogContext } from './GetQuillmarDialogContext'

beforeEach(() => vi.resetModules())
afterEach(() => {
  window.simulatedGame?.remove()
  window.simulatedPhone?.remove()
})

/** Has a button for something that only the phone app can do. */
const Page = ({ context }: { context: typeof GetQuillmarDialogContext }) => (
  <button type="button" onClick={use(context).showGetQuillmarDialog}>
    Share location
  </button>
)

async function start() {
  const { GetQuillmarDialogProvider } = await import('./GetQuillmarDialogProvider')
  const { GetQuillmarDialogContext } = await import('./GetQuillmarDialogContext')
  render(<Page context={GetQuillmarDialogContext} />, { wrapper: GetQuillmarDialogProvider })
  await userEvent.click(screen.getByText('Share location'))
}

const isClosed = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

it('offers the phone app to players, and leaves the game once its link has opened', async () => {
  const game = installSimulatedGame(window, 'GRIMH')
  await start()
  await userEvent.click(await screen.findByText('Not now'))
  await isClosed()

  await userEvent.click(screen.getByText('Share location'))
  const link = await screen.findByRole('link', { name: 'Download Quillmar App' })
  expect(link).toMatchObject({ href: expect.stringContaining('/link/test?af_dp='), target: '_blank' })
  link.addEventListener('click', (event) => event.preventDefault())
  await userEvent.click(link)
  expect(game.isOpen).toBe(true)
  await isClosed()
  expect(game.isOpen).toBe(false)
})

it('offers nothing to those who have the phone app', async () => {
  installSimulatedPhone(window, 'ios')
  await start()
  await vi.dynamicImportSettled()
  expect(screen.queryByRole('dialog')).toBeNull()
})
