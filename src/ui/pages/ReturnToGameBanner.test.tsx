import { render, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'

beforeEach(() => void vi.resetModules())
afterEach(() => window.simulatedGame?.remove())

const open = async () => {
  const { ReturnToGameBanner } = await import('./ReturnToGameBanner')
  return render(<ReturnToGameBanner>Groups</ReturnToGameBanner>).container
}

it('leads from a page back to the game', async () => {
  const game = installSimulatedGame(window, 'GRIMH')
  expect((await open()).textContent).toContain('Groups')
  screen.getByRole('button').click()
  await waitFor(() => expect(game.isOpen).toBe(false))
})

it('adds nothing if there is no game', async () => {
  expect((await open()).innerHTML).toBe('Groups')
})
