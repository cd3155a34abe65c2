import { act, screen, waitFor, within } from '@testing-library/react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { expect, it, vi } from 'vitest'
import query, {
  type MRLRealityChannelSettings_Query,
} from '@/__generated__/MRLRealityChannelSettings_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { PushNotificationContext } from '../push/PushNotificationContext'
import MRLRealityChannelSettings from './MRLRealityChannelSettings'

const NAME = 'UpdateUserMrlNotificationSettingsMutation'

let environment: Environment

function Screen() {
  environment = useRelayEnvironment()
  return <MRLRealityChannelSettings />
}

async function open(hasNotificationPermission = true) {
  const { backend, user, unmount } = renderWithBackend(
    <ToastProvider>
      <PushNotificationContext value={{ hasNotificationPermission }}>
        <Screen />
      </PushNotificationContext>
    </ToastProvider>,
  )
  await screen.findByText('Flares')
  const choose = (setting: string, circle: string) =>
    user.click(within(screen.getByRole('radiogroup', { name: setting })).getByLabelText(circle))
  const getSaved = () => backend.control.getReceived(NAME).map(({ variables }) => variables?.input)
  return { backend, choose, getSaved, unmount }
}

const isChosen = (circle: string) =>
  within(screen.getByRole('radiogroup', { name: MINE })).getByLabelText<HTMLInputElement>(circle).checked

/** Switches to another app, for which the browser fires this event. */
const putAway = () => act(() => void document.dispatchEvent(new Event('visibilitychange')))

const NEAR_ME = 'Someone lights a flare near me'
const LIT_TOO = 'Someone lights a flare where I lit mine'
const MINE = 'Who hears about my flares'

const LESS_THAN_THE_PAUSE_MS = 900

it('saves several changes at once, a second after the last or when somebody leaves', async () => {
  const { choose, getSaved, unmount } = await open()
  await choose(NEAR_ME, 'My friends only')
  await choose(LIT_TOO, 'Anyone')
  await choose(MINE, 'Nobody')
  expect(getSaved()).toEqual([])
  const saved = { beaconNearMeScope: 'friends', beaconSameLitScope: 'anyone', outgoingFlareScope: 'none' }
  await waitFor(() => expect(getSaved()).toEqual([saved]))
  await choose(MINE, 'Anyone')
  putAway()
  await vi.waitFor(() => expect(getSaved()).toHaveLength(2), LESS_THAN_THE_PAUSE_MS)
  await choose(MINE, 'My friends only')
  unmount()
  await vi.waitFor(() => expect(getSaved()).toHaveLength(3), LESS_THAN_THE_PAUSE_MS)
  expect(getSaved().slice(1)).toEqual([
    { ...saved, outgoingFlareScope: 'anyone' },
    { ...saved, outgoingFlareScope: 'friends' },
  ])
})

it('keeps the choices while the phone does not allow notifications', async () => {
  const { choose, getSaved } = await open(false)
  expect(screen.getByText('Turn on notifications')).toBeTruthy()
  expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1)
  await choose(NEAR_ME, 'My friends only')
  await choose(MINE, 'Nobody')
  await waitFor(() =>
    expect(getSaved()).toEqual([
      { beaconNearMeScope: 'anyone', beaconSameLitScope: 'friends', outgoingFlareScope: 'none' },
    ]),
  )
})

it.each([
  ['a general text', { display: false }, 'Sorry, something went wrong. Please try again.'],
  ['the backend’s own words, where they are for people', { display: true }, 'No such circle'],
])('reverts a choice that the backend refuses, with %s', async (_, extensions, text) => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const { backend, choose } = await open()
  backend.control.answer(NAME, { errors: [{ message: 'No such circle', extensions }] })
  await choose(MINE, 'Nobody')
  expect(isChosen('Nobody')).toBe(true)
  await screen.findByText(text)
  expect(isChosen('My friends only')).toBe(true)
  expect(log).toHaveBeenCalledWith('No such circle')
})

it('holds back a new choice until the previous one is answered, and keeps it if that is refused', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, choose, getSaved } = await open()
  const answer = backend.control.hold(NAME, { errors: [{ message: 'No', extensions: { display: false } }] })
  await choose(MINE, 'Nobody')
  putAway()
  await waitFor(() => expect(getSaved()).toHaveLength(1))
  await choose(MINE, 'Anyone')
  putAway()
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(getSaved()).toHaveLength(1)

  answer()
  const { notificationSettings } = backend.data.notifications.get('ada')
  await waitFor(() => expect(notificationSettings.outgoingFlareScope).toBe('anyone'))
  expect(isChosen('Anyone')).toBe(true)
  expect(screen.queryByRole('alert')).toBeNull()
})

it('keeps a choice when older data arrives', async () => {
  const { backend, choose, getSaved } = await open()
  const answer = backend.control.hold('MRLRealityChannelSettings_Query')
  const refreshed = fetchData<MRLRealityChannelSettings_Query>(environment, query, {})
  await choose(MINE, 'Nobody')
  answer()
  await act(() => refreshed)
  expect(getSaved()).toEqual([])
  expect(isChosen('Nobody')).toBe(true)
})
