import { act, cleanup, renderHook, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'
import type { SelectNavigationAppDrawerProps } from './NavigationProvider'

const PARK = { latitude: 52.36, longitude: -4.9 }
const EQUATOR = { latitude: 0, longitude: 32.5 }
const MAPS = { id: 'maps', name: 'Maps' }
const WAYFARER = { id: 'wayfarer', name: 'Wayfarer' }

const openTab = vi.fn()
/** The phone's shell hands the address to the system. */
const leave = vi.fn()

beforeEach(() => {
  vi.resetModules()
  openTab.mockClear()
  leave.mockClear()
  vi.stubGlobal('open', openTab)
  vi.spyOn(window.location, 'assign').mockImplementation(leave)
})
afterEach(() => {
  cleanup()
  window.simulatedPhone?.remove()
  window.simulatedGame?.remove()
})

const Drawer = ({ isOpen, apps, onSelect, close }: SelectNavigationAppDrawerProps) => (
  <dialog open={isOpen}>
    {apps.map((app) => (
      <button type="button" key={app.id} onClick={() => onSelect(app)}>
        {app.name}
      </button>
    ))}
    <button type="button" onClick={close}>
      close
    </button>
  </dialog>
)

const start = async (drawer?: typeof Drawer) => {
  const { NavigationProvider } = await import('./NavigationProvider')
  const { useNavigationProvider } = await import('./NavigationContext')
  const { result } = renderHook(useNavigationProvider, {
    wrapper: ({ children }) => (
      <NavigationProvider SelectNavigationAppDrawer={drawer}>{children}</NavigationProvider>
    ),
  })
  return result.current
}

const handedOver = () =>
  window.simulatedPhone?.calls
    .filter(({ method }) => method === 'Navigation.navigate')
    .map(({ options }) => options)

it('opens the phone’s only navigation app', async () => {
  installSimulatedPhone(window, 'ios', { navigationApps: [MAPS] })
  const { navigate } = await start(Drawer)
  await navigate(PARK)
  expect(handedOver()).toEqual([{ app: 'maps', ...PARK }])
})

it('lets the person choose among several apps, once', async () => {
  installSimulatedPhone(window, 'ios', { navigationApps: [MAPS, WAYFARER] })
  const { navigate } = await start(Drawer)
  await act(() => navigate(EQUATOR))
  screen.getByRole('dialog')
  await act(async () => screen.getByText('Wayfarer').click())
  expect(screen.queryByRole('dialog')).toBeNull()
  await act(async () => screen.getByText('Maps').click())
  expect(handedOver()).toEqual([{ app: 'wayfarer', ...EQUATOR }])
})

it('goes nowhere when the person closes the list of apps', async () => {
  installSimulatedPhone(window, 'ios', { navigationApps: [MAPS, WAYFARER] })
  const { navigate } = await start(Drawer)
  await act(() => navigate(PARK))
  act(() => screen.getByText('close').click())
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(handedOver()).toEqual([])
})

it.each([
  ['without navigation apps', []],
  ['with several apps and nothing to choose with', [MAPS, WAYFARER]],
])('searches the web’s maps on a phone %s', async (_, navigationApps) => {
  installSimulatedPhone(window, 'android', { navigationApps })
  const { navigate } = await start()
  await navigate(PARK)
  expect(leave).toHaveBeenCalledWith('https://www.google.com/maps?q=52.36,-4.9')
  expect(openTab).not.toHaveBeenCalled()
})

it('lets its caller know when the phone fails', async () => {
  installSimulatedPhone(window, 'ios', { missingPlugins: ['Navigation'] })
  const { navigate } = await start()
  await expect(navigate(PARK)).rejects.toThrow('not implemented')
})

it('opens a browser tab during the tap itself, since it would be blocked later', async () => {
  const { navigate } = await start()
  navigate(PARK)
  expect(openTab).toHaveBeenCalledWith('https://www.google.com/maps?q=52.36,-4.9', '_blank', 'noopener')
})

it('opens no tab inside a game', async () => {
  installSimulatedGame(window, 'MRL')
  const { navigate, openGoogleMapsInBrowser, getUrlToLocation } = await start()
  await navigate(PARK)
  openGoogleMapsInBrowser(PARK.latitude, PARK.longitude)
  expect(openTab).not.toHaveBeenCalled()
  expect(getUrlToLocation(PARK)).toBe('https://www.google.com/maps?q=52.36,-4.9')
})
