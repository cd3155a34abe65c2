import { act, screen, waitFor } from '@testing-library/react'
import type { ComponentProps, PropsWithChildren } from 'react'
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { ArrangedAnswer } from '@/../backend/simulated/arrangedAnswer'
import { renderWithBackend } from '@/../testing/renderWithBackend'
import { simulateMapScript } from '@/../testing/simulateMapScript'
import { BackgroundLocationContext, useBackgroundLocation } from '../../background/BackgroundLocationContext'
import { CurrentLocationContext } from '../../position/CurrentLocationContext'
import { CurrentLocationProvider } from '../../position/CurrentLocationProvider'
import LiveLocationSharePanel from './LiveLocationSharePanel'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('@/../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'ios')
})
afterAll(() => phone.remove())

const HERE = { latitude: 51.5, longitude: -0.12, accuracy: 9 }
const SESSION_ID = '3f2a9c1e-77aa-4b0c-9a51-0d2f6f1f9f10'
const MINUTE_MS = 60_000

interface Setting extends Pick<ComponentProps<typeof LiveLocationSharePanel>, 'getSharingTitleText'> {
  position?: typeof HERE | null
  answer?: ArrangedAnswer
  isRunning?: boolean
}

beforeEach(() => {
  // The clock stands still while the panel opens.
  vi.useFakeTimers({ toFake: ['Date'] })
  simulateMapScript()
  phone.calls.length = 0
  phone.answer('Geolocation.getCurrentPosition')
  phone.arrange({ position: HERE })
})

afterEach(() => void vi.useRealTimers())

/** The app gets the location only while it is open. */
const ForegroundOnly = ({ children }: PropsWithChildren) => (
  <BackgroundLocationContext value={{ ...useBackgroundLocation(), permissionState: 'denied' }}>
    {children}
  </BackgroundLocationContext>
)

function open(props: Partial<ComponentProps<typeof LiveLocationSharePanel>> = {}) {
  const callbacks = {
    shareLocation: vi.fn(async (): Promise<string | undefined> => SESSION_ID),
    stopSharingLocation: vi.fn(async () => {}),
    onClose: vi.fn(),
  }
  const { user } = renderWithBackend(
    <CurrentLocationProvider>
      <ForegroundOnly>
        <LiveLocationSharePanel isSharing={false} currentUser={{ id: 'ada' }} {...callbacks} {...props} />
      </ForegroundOnly>
    </CurrentLocationProvider>,
  )
  const tap = async (name: string) => user.click(await screen.findByRole('button', { name, busy: false }))
  return { ...callbacks, tap }
}

const running = () => ({
  isSharing: true,
  shareSessionId: SESSION_ID,
  expiresAt: new Date(Date.now() + 62 * MINUTE_MS + 5000).toISOString(),
})

it.each<[string, string, string, Setting]>([
  ['while the phone is looking', 'Finding your location…', '', { answer: { never: true } }],
  ['once it knows the place', 'Your live location for the group', 'Stops automatically after 1 hour', {}],
  [
    'once it knows roughly',
    'Your live location for the group',
    'Others only see roughly where you are.',
    { position: { ...HERE, accuracy: 2000 } },
  ],
  [
    'when it does not',
    "Sorry, we can't find your location",
    'Please make sure this app is allowed to use your location.',
    { position: null },
  ],
  ['while it is shared', "You're sharing your live location", '62:05 remaining', { isRunning: true }],
  ['with its parent’s title', 'With Bruno', '', { getSharingTitleText: () => 'With Bruno' }],
])('%s, it says "%s"', async (_, title, line, setting) => {
  const { position = HERE, answer, isRunning, getSharingTitleText } = setting
  phone.arrange({ position })
  phone.answer('Geolocation.getCurrentPosition', answer)
  open({ getSharingTitleText, ...(isRunning && running()) })
  await screen.findByRole('heading', { name: title })
  expect(document.body.textContent).toContain(line)
})

it('does not share where somebody was an hour ago if the phone no longer finds them', async () => {
  const known = { timestamp: Date.now() - 60 * MINUTE_MS, coords: HERE }
  const device = {
    getKnownPosition: () => known,
    getCurrentPosition: async () => undefined,
    watchPosition: () => () => {},
    subscribe: () => () => {},
  }
  renderWithBackend(
    <CurrentLocationContext value={device}>
      <LiveLocationSharePanel
        isSharing={false}
        currentUser={{ id: 'ada' }}
        shareLocation={async () => SESSION_ID}
        stopSharingLocation={async () => {}}
        onClose={() => {}}
      />
    </CurrentLocationContext>,
  )
  await screen.findByRole('heading', { name: "Sorry, we can't find your location" })
  expect(
    screen.getByRole<HTMLButtonElement>('button', { name: 'Start sharing live location' }).disabled,
  ).toBe(true)
})

it('does not share where somebody was before they put the phone away for two hours', async () => {
  open()
  const button = () =>
    screen.getByRole<HTMLButtonElement>('button', { name: 'Start sharing live location', busy: false })
  await waitFor(() => expect(button().disabled).toBe(false))
  await act(async () => phone.arrange({ isActive: false, position: null }))
  vi.setSystemTime(Date.now() + 120 * MINUTE_MS)
  await act(async () => phone.arrange({ isActive: true }))
  await waitFor(() => expect(button().disabled).toBe(true))
})

it('warns that the position won’t move while the app is closed, and shares it if people continue anyway', async () => {
  const { tap, shareLocation, onClose } = open()
  shareLocation.mockRejectedValueOnce(new Error('No'))
  await tap('Start sharing live location')
  expect(shareLocation).not.toHaveBeenCalled()
  await tap('Continue anyway')
  await screen.findByText('Sorry, something went wrong. Please try again.')
  expect(onClose).not.toHaveBeenCalled()

  await tap('Continue anyway')
  await waitFor(() => expect(onClose).toHaveBeenCalledOnce())
  expect(shareLocation).toHaveBeenLastCalledWith(HERE.latitude, HERE.longitude)
  expect(phone.calls.at(-1)).toMatchObject({
    method: 'LocalNotifications.schedule',
    options: { notifications: [{ id: 66_234_817, title: 'Live location ended' }] },
  })
})

it('a share that could not be stopped goes on', async () => {
  const { tap, stopSharingLocation, onClose } = open(running())
  stopSharingLocation.mockRejectedValueOnce(new Error('No'))
  const getCancelled = () => phone.calls.filter(({ method }) => method === 'LocalNotifications.cancel')
  await tap('Stop sharing location')
  await waitFor(() => expect(stopSharingLocation).toHaveBeenCalledWith(SESSION_ID))
  await tap('Stop sharing location')
  await waitFor(() => expect(onClose).toHaveBeenCalledOnce())
  expect(stopSharingLocation).toHaveBeenCalledTimes(2)
  expect(getCancelled()).toMatchObject([{ options: { notifications: [{ id: 66_234_817 }] } }])
})
