import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { MemoryRouter } from 'react-router'
import { afterAll, beforeEach, expect, it, vi } from 'vitest'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { AppPermissionProvider } from '@/core/device/AppPermissionProvider'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { BaseStorage } from '@/core/storage/BaseStorage'
import { PermissionStore } from '@/core/storage/PermissionStore'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { inviteFriend } from '../../../backend/users/friends/invitations'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { findButton, tap } from '../../../testing/tap'
import { typeText } from '../../../testing/typeText'
import AccountSetupFlowQR from './AccountSetupFlowQR'
import type { SetupStepsNeeded } from './accountSetup'

// Hoisted above the imports, since modules check at import whether they run on the phone.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'ios')
})
afterAll(() => phone.remove())

const ALL = { orvendaId: true, gameVisibility: true, friendRecommendations: true, services: true }
const ONLY_SERVICES = {
  orvendaId: false,
  gameVisibility: false,
  friendRecommendations: false,
  services: true,
}
const SORRY = 'Sorry, something went wrong. Please try again.'

const showErrorToast = vi.fn()
const trackClientAction = vi.fn(async (_type: string, _payload?: object) => {})
const closeAndReset = vi.fn()
const finishSetupFlow = vi.fn(async () => {})

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
  new BaseStorage('AccountSetupStore').clear()
  phone.calls.length = 0
  phone.arrange({ permissions: { notifications: 'prompt', geolocation: 'prompt' }, consent: 'granted' })
  for (const kind of ['notifications', 'geolocation'] as const) PermissionStore.set(kind, false)
})

function open(stepsNeeded: SetupStepsNeeded = ALL, backend = startBackend()) {
  phone.arrange({ preferences: backend.control.openSession('cleo', 'phone') })
  return renderWithBackend(
    <MemoryRouter>
      <ToastContext value={{ showErrorToast } as never}>
        <AnalyticsContext value={{ trackClientAction } as never}>
          <AppPermissionProvider>
            <AccountSetupFlowQR
              stepsNeeded={stepsNeeded}
              disableBack={false}
              closeAndReset={closeAndReset}
              finishSetupFlow={finishSetupFlow}
            />
          </AppPermissionProvider>
        </AnalyticsContext>
      </ToastContext>
    </MemoryRouter>,
    backend,
  )
}

const type = async (id: string) => {
  await findButton('OK')
  typeText(id)
}

const getInputs = (backend: ReturnType<typeof startBackend>, name: string) =>
  backend.control.getReceived(name).map(({ variables }) => variables.input)
const getOnboardingEvents = () =>
  trackClientAction.mock.calls.flatMap(([type, payload]) => {
    const { eventId, accepted } = payload as { eventId: string; accepted: boolean }
    return type === 'OnboardingEvent' ? [`${eventId} ${accepted}`] : []
  })

it('leads through every step, and saves what the person chooses in each', async () => {
  const { backend } = open()
  await type('CleoMaps ')
  await tap('OK')
  await tap('Nightjar, Friends')
  await tap('Only me')
  await tap('Continue')

  await tap('Add Friend, bruno')
  await screen.findByText('Pending')
  await userEvent.click(screen.getByText('Include me in others’ friend suggestions'))
  fireEvent.click(screen.getByRole('checkbox'))
  await tap('Continue')
  await tap('Notify me')
  await waitFor(() => expect(finishSetupFlow).toHaveBeenCalledOnce())

  expect(getInputs(backend, 'SetOrvendaIdMutation')).toEqual([{ orvendaId: 'CleoMaps' }])
  expect(getInputs(backend, 'UpdateGameProfilesMutation')).toEqual([
    {
      gameProfiles: [
        { gameProfileId: 'cleo-in-mrl', visibility: 'EVERYONE', game: 'MRL' },
        { gameProfileId: 'cleo-in-grimh', visibility: 'PRIVATE', game: 'GRIMH' },
        { gameProfileId: 'cleo-in-tumbrik', visibility: 'PRIVATE', game: 'TUMBRIK' },
      ],
    },
  ])
  expect(getInputs(backend, 'CreateFriendInviteMutation')).toEqual([{ userId: 'bruno' }])
  expect(getInputs(backend, 'UpdateIsIncludeAsFriendSuggestionAllowedMutation')).toEqual([
    { isAllowed: true },
  ])
  expect(backend.control.getReceived('MarkNuxShownMutation')).toHaveLength(1)
  expect(getOnboardingEvents()).toEqual([
    'orvenda-id true',
    'orvenda-games true',
    'orvenda-friends true',
    'push-notifications true',
    'location true',
  ])
})

it('says at the field what is wrong with an id, and anything else in a toast', async () => {
  const { backend } = open()
  for (const [id, isLong] of [
    ['ab', false],
    ['abc', true],
    ['a'.repeat(15), true],
    ['a'.repeat(16), false],
  ] as const) {
    await type(id)
    expect((await findButton('OK')).disabled, id).toBe(!isLong)
  }
  screen.getByText('3 to 15 characters long')

  await type('Bruno')
  await tap('OK')
  const taken = 'This Tessary Explore ID is taken. Please choose another.'
  await screen.findByText(taken)
  await type('stupid')
  await tap('OK')
  await waitFor(() =>
    expect(showErrorToast).toHaveBeenCalledWith(expect.stringContaining('community standards')),
  )
  expect(screen.getByText(taken)).toBeTruthy()

  await type('cleo maps')
  await tap('OK')
  await screen.findByText('No spaces')
  expect(screen.queryByText(taken)).toBeNull()

  backend.control.answer('SetOrvendaIdMutation', { errors: [{ message: 'No', extensions: { code: 7 } }] })
  await type('CleoMaps')
  await tap('OK')
  await waitFor(() => expect(showErrorToast).toHaveBeenLastCalledWith(SORRY))

  const me = { id: 'cleo', username: 'CleoMaps', displayName: 'Cleo', hasSetOrvendaId: false }
  backend.control.answer('SetOrvendaIdMutation', { body: { data: { setOrvendaId: { me } } } })
  await tap('OK')
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledTimes(3))
  expect(getOnboardingEvents()).toEqual([])
})

it('keeps what was chosen when it can’t be saved', async () => {
  const { backend } = open({ ...ALL, orvendaId: false, services: false })
  backend.control.answer('UpdateGameProfilesMutation', { status: 500 })
  await tap(/^CleoTheCurious/)
  await tap('Friends')
  await tap('Continue')
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledWith(SORRY))
  const choice = await findButton('CleoTheCurious, Friends')

  const release = backend.control.hold('UpdateGameProfilesMutation')
  await tap('Continue')
  expect(choice.closest('[inert]'), 'a choice that would be lost').toBeTruthy()
  release()

  backend.control.answer('CreateFriendInviteMutation', { status: 500 })
  await tap('Add Friend, bruno')
  await waitFor(() =>
    expect(showErrorToast).toHaveBeenLastCalledWith(expect.stringContaining('friend invite')),
  )
  expect(screen.queryByText('Pending')).toBeNull()

  backend.control.answer('UpdateIsIncludeAsFriendSuggestionAllowedMutation', { status: 500 })
  await userEvent.click(screen.getByRole('checkbox'))
  await tap('Continue')
  await waitFor(() => expect(showErrorToast).toHaveBeenCalledTimes(3))
  expect(finishSetupFlow, 'nobody is kept out by a choice that the settings have, too').toHaveBeenCalledOnce()
})

it('keeps newcomers out of the suggestions even if they chose that without a network', async () => {
  const { backend } = open({ ...ONLY_SERVICES, friendRecommendations: true })
  await findButton('Continue')
  await userEvent.click(screen.getByText('Include me in others’ friend suggestions'))
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  backend.control.answer('UpdateIsIncludeAsFriendSuggestionAllowedMutation', { status: 503 })
  await tap('Continue')
  await findButton('Notify me')
  online.mockRestore()
  window.dispatchEvent(new Event('online'))
  await waitFor(() =>
    expect(backend.data.friends.byPerson.get('cleo').isIncludeAsFriendSuggestionAllowed).toBe(false),
  )
  expect(showErrorToast).not.toHaveBeenCalled()
})

it('keeps what the person has chosen in a game before they continue here', async () => {
  const { backend } = open({ ...ALL, orvendaId: false, services: false })
  await findButton('CleoTheCurious, Everyone')
  act(() => phone.arrange({ isActive: false }))
  const [profile] = backend.data.gameProfiles.get('cleo').gameProfiles
  profile!.visibility = 'PRIVATE'
  await sendMutation(backend, 'cleo', 'updateIsIncludeAsFriendSuggestionAllowed', { isAllowed: false })
  act(() => phone.arrange({ isActive: true }))
  await findButton('CleoTheCurious, Only me')
  await tap('Continue')
  await waitFor(() => expect(backend.control.getReceived('UpdateGameProfilesMutation')).toHaveLength(1))
  expect(profile!.visibility).toBe('PRIVATE')
  await findButton('Add Friend, bruno')
  expect(screen.getByRole<HTMLInputElement>('checkbox').checked).toBe(false)
})

it('accepts an invitation when the newcomer adds the person who sent it', async () => {
  const backend = startBackend()
  inviteFriend(backend.data, 'bruno', 'cleo', false)
  open({ ...ALL, orvendaId: false, gameVisibility: false }, backend)
  await tap('Add Friend, bruno')
  await screen.findByText('Friend')
  expect(showErrorToast).not.toHaveBeenCalled()
})

it('shows three people at most, and why the newcomer may know them', async () => {
  const steps = { ...ALL, orvendaId: false, gameVisibility: false }
  const { backend, unmount } = open(steps)
  await findButton('Add Friend, bruno')
  const people = screen.getAllByRole('listitem').map(({ textContent }) => textContent)
  expect(people).toEqual([
    'bruno4 mutual friendsAdd Friend',
    'ines-costaPlayed in the same placeAdd Friend',
    'finn-eriksenAdd Friend',
  ])
  unmount()

  backend.data.friends.recommendations[0]!.mutualFriendCount = 1
  open(steps, backend)
  expect(await screen.findByText('1 mutual friend')).toBeTruthy()
})

it('continues after a reload where the person was', async () => {
  const first = open()
  await type('CleoMaps')
  await tap('OK')
  await tap('Continue')
  await findButton('Add Friend, bruno')
  first.unmount()

  open({ ...ALL, orvendaId: false, services: false }, first.backend)
  await findButton('Add Friend, bruno')
  await tap('Continue')
  await findButton('Notify me')
})

it('skips the steps whose data could not be loaded, and leaves them for the next start', async () => {
  const backend = startBackend()
  backend.control.answer('AccountSetupFlowQR_Query', { status: 500 })
  open(ALL, backend)
  await type('CleoMaps')
  await tap('OK')
  await tap('Notify me')
  await waitFor(() => expect(finishSetupFlow).toHaveBeenCalledOnce())
  expect(backend.control.getReceived('MarkNuxShownMutation')).toEqual([])
})

it('leads back to the landing page only from the first step', async () => {
  open()
  await findButton('Back')
  await waitFor(() => {
    simulateIonBackEvent()
    expect(closeAndReset).toHaveBeenCalledOnce()
  })
  await type('CleoMaps')
  await tap('OK')
  await findButton('Continue')
  act(() => void simulateIonBackEvent())
  expect(closeAndReset).toHaveBeenCalledOnce()
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull()
})

it('lets nobody change the id while it is being checked', async () => {
  const { backend } = open()
  const release = backend.control.hold('SetOrvendaIdMutation')
  await type('Bruno')
  await tap('OK')
  const isLocked = () => document.querySelector('ion-input')!.readonly
  expect(isLocked()).toBe(true)
  release()
  await screen.findByText('This Tessary Explore ID is taken. Please choose another.')
  expect(isLocked()).toBe(false)
})

it('an answer that comes after the person has left changes nothing', async () => {
  const { backend, unmount } = open()
  const release = backend.control.hold('SetOrvendaIdMutation')
  await type('CleoMaps')
  await tap('OK')
  unmount()
  release()
  await waitFor(() => expect(getOnboardingEvents()).toEqual(['orvenda-id true']))
  expect(console.error).not.toHaveBeenCalled()
})

const comeBack = () => act(async () => phone.emit('App.appStateChange', { isActive: true }))
const getDialogs = () =>
  phone.calls.map(({ method }) => method).filter((method) => method.startsWith('Dialog'))

it.each([
  ['granted', [], ['push-notifications true', 'location true']],
  ['denied', ['Dialog.alert', 'Dialog.confirm'], ['push-notifications false', 'location false']],
] as const)(
  'a question that sends the app to the background counts only once (%s)',
  async (consent, dialogs, events) => {
    const questions = [
      'QuillmarPushNotifications.requestPermissions',
      'Geolocation.checkPermissions',
    ] as const
    phone.arrange({ consent })
    for (const question of questions) phone.answer(question, { after: 60 })
    open(ONLY_SERVICES)
    await tap('Notify me')
    for (const question of questions) {
      await waitFor(() => expect(phone.calls.map(({ method }) => method)).toContain(question))
      await comeBack()
    }
    await waitFor(() => expect(finishSetupFlow).toHaveBeenCalled())
    await comeBack()
    for (const question of questions) phone.answer(question)

    expect(finishSetupFlow).toHaveBeenCalledOnce()
    expect(getDialogs()).toEqual(dialogs)
    expect(getOnboardingEvents()).toEqual(events)
  },
)

it('does not ask for notifications that were allowed in the settings', async () => {
  open(ONLY_SERVICES)
  await findButton('Notify me')
  // The button may appear a moment before the listener is there.
  await waitFor(() => expect(phone.listeners).toContain('App.appStateChange'))
  PermissionStore.set('notifications', true)
  phone.arrange({ permissions: { notifications: 'granted' } })
  await comeBack()
  await waitFor(() => expect(finishSetupFlow).toHaveBeenCalledOnce())
  expect(getOnboardingEvents()).toEqual(['push-notifications true', 'location true'])
})
