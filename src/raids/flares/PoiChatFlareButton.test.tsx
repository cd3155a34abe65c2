import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { PoiChatFlareButtonTest_Query } from '@/__generated__/PoiChatFlareButtonTest_Query.graphql'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { UserInteractionHistoryProvider } from '@/accounts/interactions/UserInteractionHistoryProvider'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { ClientSettingsContext } from '@/core/flags/ClientSettingsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import {
  type CurrentLocation,
  CurrentLocationContext,
  type DevicePosition,
} from '@/location/position/CurrentLocationContext'
import { BeaconCountdownTimer } from '@/map/flares/BeaconCountdownTimer'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { FlareProvider } from './FlareProvider'
import PoiChatFlareButton from './PoiChatFlareButton'

const [HERE, THERE] = ['mrl-gym-12800-8516-0', 'mrl-gym-12800-8516-1'] as const
const NOTICE = InteractionHistoryKey.DONT_SHOW_FLARE_NOTIFICATION_MODAL

const trackClientAction = vi.fn(async () => {})

beforeEach(() => void vi.spyOn(console, 'info').mockReturnValue())
afterEach(() => vi.restoreAllMocks())

interface Situation {
  /** How far the person is from the gym, as the app knows it. */
  known?: number
  /** How far away the device says they are, when it is asked. */
  found?: number
  /** How far off that may be, in metres. */
  accuracy?: number
  hasSeenNotice?: boolean
  settings?: object
}

/** Opens the button of one gym, with the map's countdown, and says whose flares burn there and at another gym. */
async function open(
  { known = 0, found, accuracy, hasSeenNotice = true, settings = {} }: Situation = {},
  burnsAt?: string,
) {
  const backend = startBackend()
  for (const id of [HERE, THERE]) backend.control.changeMapObject(id, { mrlGym: { beacons: [] } })
  if (hasSeenNotice) backend.control.changePerson('ada', { interactionHistory: { [NOTICE]: 1 } })
  if (burnsAt) backend.control.lightFlare('ada', burnsAt)
  const { location } = backend.data.mapObjects.known.get(HERE)!.mrlGym as {
    location: DevicePosition['coords']
  }
  const awayBy = (km: number): DevicePosition => ({
    timestamp: 1,
    coords: { ...location, latitude: location.latitude + km / 111.2 },
    accuracy,
  })
  const getCurrentPosition = vi.fn(async () => (found === undefined ? undefined : awayBy(found)))
  const currentLocation: CurrentLocation = {
    getKnownPosition: () => (Number.isNaN(known) ? undefined : awayBy(known)),
    getCurrentPosition,
    watchPosition: () => () => {},
    subscribe: () => () => {},
  }
  const rendered = renderWithBackend(
    <ConnectedToGateway>
      <ToastProvider>
        <AnalyticsContext value={{ trackClientAction } as never}>
          <ClientSettingsContext
            value={{ getSetting: () => undefined, getMapPageSetting: (key) => (settings as never)[key] }}
          >
            <CurrentLocationContext value={currentLocation}>
              <FlareProvider>
                <QueryView<PoiChatFlareButtonTest_Query>
                  query={graphql`
                    query PoiChatFlareButtonTest_Query($ids: [ID!]!) {
                      me {
                        ...PoiChatFlareButton_me
                        ...BeaconCountdownTimer_me
                        ...UserInteractionHistoryProvider_me
                      }
                      mapObjectsById(ids: $ids) {
                        mrlGym {
                          beacons {
                            id
                            dropId
                            createdAt
                            expiresAt
                            user {
                              id
                            }
                          }
                        }
                        ...PoiChatFlareButton_mapObject
                      }
                    }
                  `}
                  variables={{ ids: [HERE, THERE] }}
                >
                  {({ me, mapObjectsById: gyms }) => (
                    <UserInteractionHistoryProvider me={me!}>
                      <PoiChatFlareButton me={me!} mapObject={gyms[0]!} />
                      <BeaconCountdownTimer me={me!} />
                      <p>
                        {gyms
                          .map((gym) => gym!.mrlGym!.beacons.map(({ user }) => user.id).join() || 'dark')
                          .join(' | ')}
                      </p>
                    </UserInteractionHistoryProvider>
                  )}
                </QueryView>
              </FlareProvider>
            </CurrentLocationContext>
          </ClientSettingsContext>
        </AnalyticsContext>
      </ToastProvider>
    </ConnectedToGateway>,
    backend,
  )
  await screen.findByText(/\|/)
  await untilSubscribed(backend)
  const press = async (name: RegExp) => rendered.user.click(await screen.findByRole('button', { name }))
  return { ...rendered, press, getCurrentPosition }
}

const findCountdown = () => screen.findByRole('button', { name: / left on your flare$/ })
const countLit = (backend: ReturnType<typeof startBackend>) =>
  backend.control.getReceived('CreateMrlBeaconMutation').length

it('lights a flare, which the map counts down, and puts it out again', async () => {
  const { backend, press, getCurrentPosition } = await open({ settings: { beaconDurationMins: 30 } })
  await press(/Light a Flare/)
  await screen.findByText('Flare lit for 30:00 mins')
  await screen.findByText('ada | dark')
  await findCountdown()
  expect(getCurrentPosition).not.toHaveBeenCalled()
  expect(trackClientAction).toHaveBeenCalledWith('CreateMrlBeacon', { dropId: HERE })

  await press(/Remove Flare ?\d\d:\d\d/)
  await screen.findByText('Flare removed')
  await screen.findByText('dark | dark')
  expect(screen.queryByRole('button', { name: /^Your flare/ })).toBeNull()
  expect(backend.data.flares.size).toBe(0)
})

it('moves the flare from another gym, after asking', async () => {
  const { backend, press } = await open({}, THERE)
  screen.getByText('dark | ada')
  await press(/Light a Flare/)
  await screen.findByText('Move your flare?')
  await press(/cancel/i)
  expect(countLit(backend)).toBe(0)
  await press(/Light a Flare/)
  await press(/yes, move it/i)
  await screen.findByText('Flare lit for 10:00 mins')
  await screen.findByText('ada | dark')
  await findCountdown()
  await waitFor(() => expect(screen.queryByText('Move your flare?')).toBeNull())
})

it.each([
  ['here, as the app knows', { known: 1 }, 'Flare lit'],
  ['here, having just arrived', { known: 3, found: 0 }, 'Flare lit'],
  ['here, as the device says when it is asked', { known: Number.NaN, found: 0.3 }, 'Flare lit'],
  ['too far away', { known: 1.01, found: 1.01 }, 'Come within 1 km'],
  ['possibly here', { known: 2.9, accuracy: 2000 }, 'turn on precise location'],
  ['too far away, however rough the position', { known: 3.1, accuracy: 2000 }, 'Come within 1 km'],
  [
    'too far away for this backend',
    { known: 0.6, settings: { flareValidationRadius: 0.5 } },
    'within 0.5 km',
  ],
  ['at an unknown place', { known: Number.NaN }, "can't find your location"],
])('lights a flare, or says why not, for somebody who is %s', async (_, situation, message) => {
  const { backend, press } = await open(situation)
  await press(/Light a Flare/)
  await screen.findByText(new RegExp(message))
  expect(countLit(backend)).toBe(message === 'Flare lit' ? 1 : 0)
})

it('first says who is notified, until the person doesn’t want to see that again', async () => {
  const { backend, press, user } = await open({ hasSeenNotice: false })
  const hasSeen = () =>
    NOTICE in backend.data.accounts.people.find(({ id }) => id === 'ada')!.interactionHistory
  backend.control.answer('CreateMrlBeaconMutation', { status: 500 })
  await press(/Light a Flare/)
  await screen.findByText('Notify nearby players')
  await press(/^light a flare$/i)
  await screen.findByText("We couldn't light your flare")
  await press(/go back/i)
  await waitFor(() => expect(screen.queryByText('Notify nearby players')).toBeNull())
  expect(hasSeen()).toBe(false)

  await press(/Light a Flare/)
  await user.click(await screen.findByRole('checkbox'))
  await press(/^light a flare$/i)
  await screen.findByText('ada | dark')
  await waitFor(() => expect(screen.queryByText('Notify nearby players')).toBeNull())
  await waitFor(() => expect(hasSeen()).toBe(true))
})

it('finds out whether the flare is lit when only the response was lost', async () => {
  const { backend, press } = await open({}, THERE)
  vi.spyOn(backend.data.realtime, 'publish').mockReturnValue()
  backend.control.answer('CreateMrlBeaconMutation', { status: 504, isDone: true })
  backend.control.answer('DeleteMrlBeaconMutation', { status: 504, isDone: true })
  await press(/Light a Flare/)
  await press(/yes, move it/i)
  await screen.findByText(/^Flare lit/)
  await screen.findByText('ada | dark')
  await findCountdown()
  await press(/Remove Flare/)
  await screen.findByText('Flare removed')
  await screen.findByText('dark | dark')
})

it('says so when the flare could not be moved, and hides the countdown of the one that still burns', async () => {
  const { backend, press } = await open({}, THERE)
  await findCountdown()
  backend.control.answer('CreateMrlBeaconMutation', { status: 500 })
  await press(/Light a Flare/)
  await press(/yes, move it/i)
  await screen.findByText("We couldn't light your flare")
  screen.getByText('dark | ada')
  expect(screen.queryByRole('button', { name: /^Your flare/ })).toBeNull()
})

it('does not light a second flare while the first one is still being lit', async () => {
  const { backend, press } = await open({ hasSeenNotice: false })
  const release = backend.control.hold('CreateMrlBeaconMutation')
  await press(/Light a Flare/)
  await press(/^light a flare$/i)
  await press(/go back/i)
  await waitFor(() => expect(screen.queryByText('Notify nearby players')).toBeNull())
  fireEvent.click(screen.getByRole('button', { name: /Light a Flare/ }))
  expect(screen.queryByText('Notify nearby players')).toBeNull()
  release()
  await screen.findByText('ada | dark')
  expect(countLit(backend)).toBe(1)
})

it('asks again after a time without a connection', async () => {
  const { backend } = await open({}, HERE)
  backend.control.disturbConnections({ isSilent: true })
  backend.control.lightFlare('ada', THERE)
  backend.control.lightFlare('bruno', HERE)
  backend.control.disturbConnections({ close: true })
  await screen.findByText('bruno | ada', {}, { timeout: 5000 })
  await screen.findByRole('button', { name: /Light a Flare/ })
})

it('shows what the person does on another device', async () => {
  const { backend } = await open()
  act(() => backend.control.lightFlare('ada', HERE))
  await screen.findByText('ada | dark')
  await findCountdown()
  await screen.findByRole('button', { name: /Remove Flare/ })
  act(() => backend.control.lightFlare('ada', THERE))
  await screen.findByText('dark | ada')
  await screen.findByRole('button', { name: /Light a Flare/ })
  act(() => backend.control.lightFlare('ada', null))
  await screen.findByText('dark | dark')
  expect(screen.queryByRole('button', { name: /^Your flare/ })).toBeNull()
})

it('goes out when its time is up, and says so', async () => {
  const { backend } = await open()
  backend.data.settings.client.mapPageClientSettings.beaconDurationMins = 0.02
  act(() => backend.control.lightFlare('ada', HERE))
  await findCountdown()
  await screen.findByText('Flare expired after 10:00 mins')
  await screen.findByText('dark | dark')
  await screen.findByRole('button', { name: /Light a Flare/ })
})
