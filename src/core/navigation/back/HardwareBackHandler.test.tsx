import { act, cleanup, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { MemoryRouter, useLocation } from 'react-router'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../../backend/simulated/game/installSimulatedGame'
import { installSimulatedPhone } from '../../../../backend/simulated/phone/installSimulatedPhone'
import { HardwareBackRegistrar } from './HardwareBackRegistrar'

beforeEach(() => vi.resetModules())
afterEach(() => {
  cleanup()
  window.simulatedPhone?.remove()
  window.simulatedGame?.remove()
})

const Page = () => <p>{useLocation().pathname}</p>

const Dialog = () => {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <dialog open={isOpen}>
      <HardwareBackRegistrar isActive={isOpen} priority={100} onHardwareBack={() => setIsOpen(false)} />
    </dialog>
  )
}

const onPhone = () => {
  const phone = installSimulatedPhone(window, 'android')
  return {
    press: (canGoBack: boolean) => phone.emit('App.backButton', { canGoBack }),
    isInFront: () => phone.state.isActive,
  }
}
const inGame = () => {
  const game = installSimulatedGame(window, 'GRIMH')
  return {
    press: (canGoBack: boolean) => game.emit('androidBackButton', { canGoBack }),
    isInFront: () => game.isOpen,
  }
}

describe.each([
  ['on the phone', onPhone],
  ['inside a game', inGame],
])('the back button %s', (_, simulate) => {
  it('closes a dialog, then goes back, and leaves the app from the first page', async () => {
    const { press, isInFront } = simulate()
    const { HardwareBackHandler } = await import('./HardwareBackHandler')
    render(
      <MemoryRouter initialEntries={['/map', '/clubs']}>
        <HardwareBackHandler />
        <Page />
        <Dialog />
      </MemoryRouter>,
    )

    await act(async () => press(false))
    expect(screen.queryByRole('dialog')).toBeNull()
    expect(screen.getByText('/clubs')).toBeTruthy()
    await act(async () => press(true))
    expect(screen.getByText('/map')).toBeTruthy()
    expect(isInFront()).toBe(true)

    await act(async () => press(false))
    await vi.waitFor(() => expect(isInFront()).toBe(false))
  })
})

it('leaves the app when a game reports a back press without further data, as long as the app is mounted', async () => {
  const game = installSimulatedGame(window, 'MRL')
  const { HardwareBackHandler } = await import('./HardwareBackHandler')
  const { actionDispatcher } = await import('../../host/actionDispatcher')
  const { unmount } = render(<HardwareBackHandler />, { wrapper: MemoryRouter })
  actionDispatcher.dispatch('androidBackButton')
  unmount()
  actionDispatcher.dispatch('androidBackButton')
  expect(game.calls.filter(({ action }) => action === 'logout')).toHaveLength(1)
})

it('leaves the app after a logout instead of going back through the last person’s pages', async () => {
  const { press, isInFront } = onPhone()
  window.history.replaceState({ idx: 0 }, '')
  const { HardwareBackHandler } = await import('./HardwareBackHandler')
  render(
    <MemoryRouter initialEntries={['/clubs', '/']}>
      <HardwareBackHandler />
      <Page />
    </MemoryRouter>,
  )
  await act(async () => press(true))
  expect(screen.getByText('/')).toBeTruthy()
  await vi.waitFor(() => expect(isInFront()).toBe(false))
})
