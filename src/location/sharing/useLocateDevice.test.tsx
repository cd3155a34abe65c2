import { screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { renderWithBackend } from '@/../testing/renderWithBackend'
import { CurrentLocationProvider } from '../position/CurrentLocationProvider'
import { addOwnShare, removeOwnShares } from './own-shares/ownShares'
import { useLocateDevice } from './useLocateDevice'

afterEach(() => {
  removeOwnShares()
  vi.unstubAllGlobals()
})

const Locator = () => (
  <button type="button" onClick={useLocateDevice()}>
    Locate
  </button>
)

it('only the device that shares a location tells the backend where the person is', async () => {
  const locate = vi.fn<Navigator['geolocation']['getCurrentPosition']>()
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition: locate } })
  const { backend, user } = renderWithBackend(
    <CurrentLocationProvider syncLocationToBackend={false}>
      <Locator />
    </CurrentLocationProvider>,
  )
  const locateAt = async (longitude: number) => {
    locate.mockImplementation((found) =>
      found({ timestamp: Date.now(), coords: { latitude: 51.5, longitude } } as GeolocationPosition),
    )
    locate.mockClear()
    await user.click(screen.getByRole('button'))
    await waitFor(() => expect(locate).toHaveBeenCalled())
  }
  await locateAt(1)
  addOwnShare({ id: 'on-the-way', userId: 'ada' })
  await locateAt(2)
  const getSent = () =>
    backend.control
      .getReceived('LocationHeartbeatMutation')
      .map(({ variables }) => Object(variables.input).location)
  await waitFor(() => expect(getSent()).toEqual(['[2, 51.5]']))
})
