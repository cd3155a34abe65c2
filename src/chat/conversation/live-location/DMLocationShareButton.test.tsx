import { act, screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, expect, it, vi } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { delay } from '@/core/time/timeout'
import { CurrentLocationProvider } from '@/location/position/CurrentLocationProvider'
import { UserLocationStore } from '@/location/sharing/own-shares/UserLocationStore'
import { endUnconfirmedShares } from '@/location/sharing/own-shares/unconfirmedShares'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { startBackend } from '../../../../testing/startBackend'
import DmChannelFetcher from '../DmChannelFetcher'

// Loads the lazy code in advance, so that the tests don't wait for it.
import '@/location/sharing/panel/LiveLocationSharePanel'
import '@/map/engine/providers/google/openGoogleMap'
import '@/map/people/PeopleMap'
import './LocationShareDisclaimerDialog'

const [SHARE, SHARING] = ['Share your live location', "You're sharing your live location"]
const [START, STOP] = ['Start sharing live location', 'Stop sharing location']
const [CREATE_MUTATION, STOP_MUTATION] = [
  'CreateDmLocationSharingSessionMutation',
  'StopDmLocationSharingSessionMutation',
]
const MINUTE_MS = 60_000

const flags = new Set<FeatureFlag>()

afterEach(() => {
  vi.useRealTimers()
  OnboardingStore.set('seenLocationShareDisclaimer', false)
})

/** Ada writes to Bruno. The app may already know of shares that end in this many minutes. */
function open({ isOn = true, hasSeenNotice = true, minutesLeft = [] as number[] } = {}) {
  vi.spyOn(console, 'error').mockReturnValue()
  simulateMapScript()
  const coords = { latitude: 51.5, longitude: -0.12 }
  vi.stubGlobal('navigator', {
    onLine: true,
    geolocation: { getCurrentPosition: (found: (position: object) => void) => found({ coords }) },
  })
  if (isOn) flags.add(FeatureFlag.DM_LOCATION_SHARE)
  else flags.clear()
  OnboardingStore.set('seenLocationShareDisclaimer', hasSeenNotice)
  const backend = startBackend()
  const shares = backend.data.locationSharing
  shares.length = 0
  for (const minutes of minutesLeft) {
    shares.push({
      id: `share-${minutes}`,
      userId: 'ada',
      sharedWith: { channelId: 'ada-bruno' },
      expiresAt: Date.now() + minutes * MINUTE_MS,
      isStopped: false,
    })
  }
  const { user } = renderWithBackend(
    <MemoryRouter>
      <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.has(flag) }}>
        <ToastProvider>
          <CurrentLocationProvider>
            <DmChannelFetcher channelId="ada-bruno" close={() => {}} />
          </CurrentLocationProvider>
        </ToastProvider>
      </FeatureFlagContext>
    </MemoryRouter>,
    backend,
  )
  const button = (name: string) => screen.findByRole('button', { name, busy: false })
  const tap = async (name: string) => user.click(await button(name))
  const untilClosed = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  const countNews = () =>
    backend.data.messages.get('ada-bruno').filter(({ messageType }) => messageType === 'dm-location-share')
      .length
  return { backend, shares, user, button, tap, untilClosed, countNews }
}

it('says what sharing means before the first time, until somebody agrees', async () => {
  const { tap, button, user, untilClosed } = open({ hasSeenNotice: false })
  await tap(SHARE)
  await screen.findByRole('dialog', { name: 'Share your location' })
  await user.keyboard('{Escape}')
  await untilClosed()
  await tap(SHARE)
  await tap("Let's go")
  await screen.findByRole('heading', { name: 'Share your live location with Bruno Okafor' })
  // A browser can't follow people once it is closed.
  screen.getByText('Others only see you move while Quillmar is open.')
  await tap('Back')
  await untilClosed()
  await tap(SHARE)
  await button(START)
})

it('the button shows a share until it is stopped; after a failure, the pane says so and stays', async () => {
  const { backend, shares, button, tap, untilClosed, countNews } = open()
  await tap(SHARE)
  backend.control.answer(CREATE_MUTATION, { status: 500 })
  await tap(START)
  await screen.findByText('Sorry, something went wrong. Please try again.')
  await tap(START)
  await untilClosed()
  expect([shares.length, countNews()]).toEqual([1, 1])

  await tap(SHARING)
  backend.control.answer(STOP_MUTATION, { status: 500, times: 2 })
  await tap(STOP)
  await screen.findByText('Sorry, something went wrong.')
  expect(shares[0]!.isStopped).toBe(false)
  await tap(STOP)
  await untilClosed()
  await button(SHARE)
})

it('a share runs even if the answer to its start is lost and the first check for it fails', async () => {
  const { backend, shares, button, tap, untilClosed, countNews } = open()
  await tap(SHARE)
  backend.control.answer(CREATE_MUTATION, { isDone: true, status: 504 })
  backend.control.answer('findStartedShares_Query', { status: 503 })
  await tap(START)
  await untilClosed()
  expect([shares.length, countNews()]).toEqual([1, 1])
  expect(UserLocationStore.get('shares')).toMatchObject([{ id: shares[0]!.id }])
  await button(SHARING)
})

it.each([
  ['somebody who was told that sharing failed is not visible', false],
  ['somebody who then tries again is visible', true],
])('when every answer to a start was lost, %s', async (_, triesAgain) => {
  const { backend, shares, tap, untilClosed } = open()
  await tap(SHARE)
  backend.control.answer(CREATE_MUTATION, { isDone: true, status: 504 })
  backend.control.answer('findStartedShares_Query', { status: 503, times: 2 })
  await tap(START)
  await screen.findByText('Sorry, something went wrong. Please try again.')
  const release = backend.control.hold(CREATE_MUTATION, { isDone: true })
  if (triesAgain) await tap(START)
  window.dispatchEvent(new Event('online'))
  if (triesAgain) {
    release()
    await untilClosed()
    await endUnconfirmedShares(createGraphQLEnvironment('graphql'), 'ada')
  }
  await waitFor(() => expect(shares.map(({ isStopped }) => isStopped)).toEqual([!triesAgain]))
})

it('somebody who could not stop sharing is visible only until the backend can be reached', async () => {
  const { backend, shares, tap, untilClosed } = open()
  await tap(SHARE)
  await tap(START)
  await untilClosed()
  await tap(SHARING)
  backend.control.answer(STOP_MUTATION, { status: 503, times: 2 })
  await tap(STOP)
  await screen.findByText('Sorry, something went wrong.')
  // However slow this machine is, the next tap comes at once.
  vi.useFakeTimers({ toFake: ['performance'] })
  window.dispatchEvent(new Event('online'))
  // They try to stop it again, but another button has taken that place.
  await tap(START)
  await delay(100)
  expect(shares.map(({ isStopped }) => isStopped)).toEqual([true])
})

it('a share ends when its time is up, on the button and in the pane', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { shares, button, tap } = open({ minutesLeft: [2] })
  await tap(SHARING)
  await button(STOP)
  await act(() => vi.advanceTimersByTimeAsync(2 * MINUTE_MS))
  await button(START)
  expect(screen.getByRole('button', { name: SHARE, hidden: true })).toBeTruthy()
  expect(shares).toHaveLength(1)
})

it('somebody can immediately end a share that they started on another device', async () => {
  const { tap, button } = open({ hasSeenNotice: false, minutesLeft: [2] })
  await tap(SHARING)
  await button(STOP)
})

it('is missing where it is switched off', async () => {
  open({ isOn: false })
  await screen.findByRole('button', { name: 'Stickers' })
  expect(screen.queryByRole('button', { name: SHARE })).toBeNull()
})
