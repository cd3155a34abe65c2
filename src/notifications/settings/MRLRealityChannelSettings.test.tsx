import { screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { PushNotificationContext } from '../push/PushNotificationContext'
import MRLRealityChannelSettings from './MRLRealityChannelSettings'

async function open(hasNotificationPermission = true) {
  const { backend, user, unmount } = renderWithBackend(
    <PushNotificationContext
      value={{ hasNotificationPermission, unregisterPushNotifications: async () => {} }}
    >
      <MRLRealityChannelSettings />
    </PushNotificationContext>,
  )
  await screen.findByText('Flares')
  const choose = (setting: string, circle: string) =>
    user.click(within(screen.getByRole('radiogroup', { name: setting })).getByLabelText(circle))
  const getSaved = () =>
    backend.control
      .getReceived('UpdateUserMrlNotificationSettingsMutation')
      .map(({ variables }) => variables?.input)
  return { backend, choose, getSaved, unmount }
}

const NEAR_ME = 'Someone lights a flare near me'
const LIT_TOO = 'Someone lights a flare that I have lit'
const MINE = 'Who hears of my flares'

it('saves several changes at once, a second after the last or when the page closes', async () => {
  const { choose, getSaved, unmount } = await open()
  await choose(NEAR_ME, 'My friends only')
  await choose(LIT_TOO, 'Anyone')
  await choose(MINE, 'Nobody')
  expect(getSaved()).toEqual([])
  const saved = { beaconNearMeScope: 'friends', beaconSameLitScope: 'anyone', outgoingFlareScope: 'none' }
  await waitFor(() => expect(getSaved()).toEqual([saved]))
  await choose(MINE, 'Anyone')
  unmount()
  await waitFor(() => expect(getSaved()).toEqual([saved, { ...saved, outgoingFlareScope: 'anyone' }]))
})

it('keeps what somebody has chosen to hear of while the phone does not let it through', async () => {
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

it('reports a change that the backend refuses, and leaves the choice as it is', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const { backend, choose } = await open()
  backend.control.answer('UpdateUserMrlNotificationSettingsMutation', { errors: [{ message: 'No' }] })
  await choose(MINE, 'Nobody')
  await waitFor(() => expect(log).toHaveBeenCalledWith('No'))
  expect(screen.getByLabelText<HTMLInputElement>('Nobody').checked).toBe(true)
})
