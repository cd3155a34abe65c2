import { render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../../../backend/simulated/game/installSimulatedGame'

beforeEach(() => void vi.resetModules())
afterEach(() => window.simulatedGame?.remove())

it.each([
  ['MRL', 0],
  ['GRIMH', 1],
] as const)('the way to a place leads out of %s by %i links', async (game, count) => {
  installSimulatedGame(window, game)
  const { DirectionsButton } = await import('./DirectionsButton')
  render(<DirectionsButton location={{ latitude: 51.5, longitude: 0.1 }} />)
  expect(screen.getByRole('button', { name: 'Directions' })).toBeTruthy()
  expect(screen.queryAllByRole('link')).toHaveLength(count)
})
