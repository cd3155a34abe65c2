import { render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../../../backend/simulated/game/installSimulatedGame'

beforeEach(() => void vi.resetModules())
afterEach(() => window.simulatedGame?.remove())

it.each([
  ['MRL', 'button'],
  ['GRIMH', 'link'],
] as const)('in %s, the way to a place is a %s', async (game, role) => {
  installSimulatedGame(window, game)
  const { DirectionsButton } = await import('./DirectionsButton')
  const { container } = render(<DirectionsButton location={{ latitude: 51.5, longitude: 0.1 }} />)
  expect(container.querySelectorAll('a, button')).toHaveLength(1)
  expect(screen.getByRole(role, { name: 'Directions' })).toBeTruthy()
})

it('says so when no navigation app has opened', async () => {
  const [{ DirectionsButton }, { NavigationContext }, { ToastProvider }] = await Promise.all([
    import('./DirectionsButton'),
    import('@/core/device/NavigationContext'),
    import('@/ui/toasts/ToastProvider'),
  ])
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const navigate = () => Promise.reject(new Error('There is no such app'))
  render(
    <NavigationContext value={{ navigate } as never}>
      <DirectionsButton location={{ latitude: 51.5, longitude: 0.1 }} />
    </NavigationContext>,
    { wrapper: ToastProvider },
  )
  screen.getByRole('button', { name: 'Directions' }).click()
  await screen.findByText('Sorry, something went wrong. Please try again.')
})
