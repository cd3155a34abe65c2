import { act, screen } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterAll, expect, it, vi } from 'vitest'
import { AppPermissionContext } from '@/core/device/AppPermissionContext'
import { appPermissions } from '@/core/device/appPermissions'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { storedSession } from '@/core/session/storedSession'
import { TimeMs } from '@/core/time/TimeMs'
import { CurrentLocationProvider } from '@/location/position/CurrentLocationProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import NearbyClubsQR from './NearbyClubsQR'

// Hoisted, because the modules above check where they run as soon as they load.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

const open = async () => {
  const backend = startBackend()
  await storedSession.save('', backend.control.openSession('ada', 'phone').sessionToken, 'google')
  return renderWithBackend(
    <MemoryRouter>
      <AppPermissionContext value={appPermissions}>
        <CurrentLocationProvider>
          <QuillmarPageProvider isActivePage pageId="clubs">
            <NearbyClubsQR />
          </QuillmarPageProvider>
        </CurrentLocationProvider>
      </AppPermissionContext>
    </MemoryRouter>,
    backend,
  )
}

it.each([
  ['asks people for their location who have never been asked', 'prompt', true],
  ['asks nobody who has refused', 'denied', false],
] as const)('the search for nearby groups %s', async (_, geolocation, isAsked) => {
  phone.arrange({
    permissions: { geolocation },
    position: { latitude: 51.5007, longitude: -0.1246, accuracy: 9 },
  })
  phone.calls.length = 0
  await open()
  await screen.findByText(isAsked ? 'NEARBY GROUPS' : "Sorry, we can't find your location")
  const calls = phone.calls.filter(({ method }) => method === 'Geolocation.getCurrentPosition')
  expect(calls).toHaveLength(isAsked ? 1 : 0)

  act(() => phone.arrange({ isActive: false }))
  act(() => phone.arrange({ isActive: true, permissions: { geolocation: 'granted' } }))
  await screen.findByText('NEARBY GROUPS')
})

it('shows the groups of another town to somebody who has gone there in the meantime', async () => {
  phone.arrange({
    permissions: { geolocation: 'granted' },
    position: { latitude: 52.3676, longitude: 4.9041, accuracy: 9 },
  })
  await open()
  await screen.findByText('NEARBY GROUPS')
  expect(screen.queryByText('Amberport Puddle Jumpers')).toBeNull()

  const isHidden = vi.spyOn(document, 'hidden', 'get')
  const showApp = (isShown: boolean) => {
    isHidden.mockReturnValue(!isShown)
    act(() => void document.dispatchEvent(new Event('visibilitychange')))
  }
  showApp(false)
  phone.arrange({ position: { latitude: 51.5007, longitude: -0.1246, accuracy: 9 } })
  const now = Date.now()
  vi.spyOn(Date, 'now').mockReturnValue(now + TimeMs.HOUR)
  showApp(true)
  await screen.findByText('Amberport Puddle Jumpers')
})
