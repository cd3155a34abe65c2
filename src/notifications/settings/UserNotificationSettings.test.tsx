import { screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { createNotificationSettings } from '../../../backend/notifications/NotificationSettings'
import { corruptField } from '../../../testing/corruptField'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { tap as tapButton } from '../../../testing/tap'
import { PushNotificationContext } from '../push/PushNotificationContext'
import MRLRealityChannelSettings from './MRLRealityChannelSettings'
import UserNotificationSettings from './UserNotificationSettings'

const NAME = 'UpdateUserNotificationSettingsMutation'
const STORED = createNotificationSettings()

/** The three screens that change the same settings. All stay open. */
function Screens({ hasNotificationPermission = true }) {
  return (
    <ToastProvider>
      <PushNotificationContext value={{ hasNotificationPermission }}>
        <section aria-label="bell">
          <UserNotificationSettings />
        </section>
        <section aria-label="profile">
          <UserNotificationSettings />
        </section>
        <section aria-label="flares">
          <MRLRealityChannelSettings />
        </section>
      </PushNotificationContext>
    </ToastProvider>
  )
}

const on = (place: string) => within(screen.getByRole('region', { name: place }))

async function open(hasNotificationPermission = true, backend = startBackend()) {
  const { user, rerender } = renderWithBackend(
    <Screens hasNotificationPermission={hasNotificationPermission} />,
    backend,
  )
  for (const place of ['bell', 'profile', 'flares']) await on(place).findByText('Flares')
  return {
    backend,
    rerender,
    tap: (text: string, place = 'bell') => user.click(on(place).getByText(text)),
    getSent: () => backend.control.getReceived(NAME).map(({ variables }) => variables?.input),
    getStored: () => backend.data.notifications.get('ada').notificationSettings,
  }
}

const isOn = (setting: string) => on('bell').getByText(setting).closest('ion-toggle')!.checked

it('saves quick changes together, with all that has not changed', async () => {
  const { tap, getSent } = await open()
  await tap('Someone likes my post')
  await tap('I receive a Group invitation')
  await tap('For events, offers, and updates')
  await waitFor(() => expect(getSent()).toHaveLength(1))
  expect(getSent()).toEqual([
    { ...STORED, postLikedScope: 'none', groupInvitationEnabled: false, marketingScope: 'anyone' },
  ])
})

it('does not send back what nobody has chosen yet', async () => {
  const backend = startBackend()
  Object.assign(backend.data.notifications.get('ada').notificationSettings, {
    notificationDestinationSettings: null,
  })
  const { tap, getSent } = await open(true, backend)
  await tap('Someone likes my post')
  await waitFor(() => expect(getSent()).toHaveLength(1))
  expect(getSent()[0]).not.toHaveProperty('notificationDestinationSettings')
})

it.each([
  [['profile', 'flares', 'other device', 'bell']],
  [['bell', 'other device', 'flares', 'profile']],
  [['bell', 'profile', 'other device', 'flares']],
])('keeps all changes that are made in this order: %j', async (places) => {
  const { backend, tap, getStored } = await open()
  const changes: Record<string, () => Promise<unknown>> = {
    bell: () => tap('Someone likes my post'),
    profile: () => tap('Someone replies to my comment', 'profile'),
    flares: () => tap('Nobody', 'flares'),
    'other device': async () => Object.assign(getStored(), { eventInviteScope: 'none' }),
  }
  for (const place of places) await changes[place]!()
  for (const name of [NAME, 'UpdateUserMrlNotificationSettingsMutation'])
    await waitFor(() => expect(backend.control.getReceived(name)).toHaveLength(1))
  const changed = {
    postLikedScope: 'none',
    meetupCommentNewReplyScope: 'none',
    outgoingFlareScope: 'none',
    eventInviteScope: 'none',
  }
  await waitFor(() => expect(getStored()).toEqual({ ...STORED, ...changed }))
})

it('saves a refused choice with the next one, or else reverts it and says so', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, tap, getSent, getStored } = await open()
  const refuse = backend.control.hold(NAME, { errors: [{ message: 'No', extensions: { display: false } }] })
  await tap('Someone likes my post')
  await waitFor(() => expect(getSent()).toHaveLength(1))
  await tap('A friend creates a post')
  refuse()
  const saved = { ...STORED, postLikedScope: 'none', postFriendCreatedScope: 'none' }
  await waitFor(() => expect(getStored()).toEqual(saved))
  expect(screen.queryByRole('alert')).toBeNull()

  backend.control.answer(NAME, { errors: [{ message: 'No', extensions: { display: false } }] })
  await tap('A Meetup is about to start')
  expect(isOn('A Meetup is about to start')).toBe(false)
  await screen.findByText('Sorry, something went wrong. Please try again.')
  expect(isOn('A Meetup is about to start')).toBe(true)
  expect(isOn('Someone likes my post')).toBe(false)
  expect(getStored()).toEqual(saved)
})

it('shows as off what needs the phone’s permission, and keeps it until that is back', async () => {
  const { tap, getSent, rerender } = await open(false)
  expect(on('bell').getByText('Turn on notifications')).toBeTruthy()
  const settings = ['Someone likes my post', 'Someone invites me to a Meetup', 'A Meetup is about to start']
  expect(settings.map(isOn)).toEqual([false, false, false])
  await tap('Nobody')
  await waitFor(() => expect(getSent()).toEqual([{ ...STORED, outgoingFlareScope: 'none' }]))
  rerender(<Screens />)
  expect(settings.map(isOn)).toEqual([true, true, true])
  expect(on('bell').queryByText('Turn on notifications')).toBeNull()
})

it('notifies from a single app only once the person has chosen one', async () => {
  const backend = startBackend()
  Object.assign(backend.data.notifications.get('ada').notificationSettings, {
    notificationDestinationSettings: null,
  })
  const { tap, getStored } = await open(true, backend)
  const isChosen = (source: string) => on('bell').getByLabelText<HTMLInputElement>(source).checked
  await tap('Always the same app')
  await screen.findByRole('dialog', { name: 'Which app notifies me' })
  await tapButton('Cancel')
  await tap('The game I played last')
  await tap('Always the same app')
  await tapButton('Cancel')
  expect(isChosen('The game I played last')).toBe(true)
  await tap('Always the same app')
  await tapButton(/Morletta/)
  expect(isChosen('Always the same app')).toBe(true)
  await waitFor(() => expect(getStored().notificationDestinationSettings).toBe('MRL'))
  await tap('Morletta')
  await tapButton(/Quillmar/)
  await waitFor(() => expect(getStored().notificationDestinationSettings).toBe('QUILLMAR'))
  await tap('The game I played last')
  await waitFor(() => expect(getStored().notificationDestinationSettings).toBe('LAST_ACTIVE_GAME'))
})

it('says so when an answer lacks the settings, and shows them after another try', async () => {
  const backend = startBackend()
  const { fetch } = globalThis
  corruptField('ada', 'notificationSettings')
  const { user } = renderWithBackend(<Screens />, backend)
  for (const place of ['bell', 'flares']) await on(place).findByText(/^Sorry, something went wrong/)
  vi.stubGlobal('fetch', fetch)
  await user.click(on('bell').getByRole('button', { name: 'Reload' }))
  for (const place of ['bell', 'flares']) await on(place).findByText('Flares')
})
