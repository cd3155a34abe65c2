import { render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'

beforeEach(() => void vi.resetModules())
afterEach(() => window.simulatedGame?.remove())

it('closes the app that covers the game', async () => {
  const game = installSimulatedGame(window, 'OBRINTH')
  const { GameLink } = await import('./GameLink')
  const onClick = vi.fn()
  render(
    <GameLink url="https://obrinth.example/hatch" icon={null} onClick={onClick}>
      Hatch a Kiplet
    </GameLink>,
  )
  const link = screen.getByRole('link')
  link.addEventListener('click', (event) => event.preventDefault())
  link.click()
  expect(onClick).toHaveBeenCalledOnce()
  expect(game.isOpen).toBe(false)
})
