import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { delay } from 'es-toolkit'
import { MemoryRouter } from 'react-router'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { type Analytics, AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { BackgroundLocationContext } from '@/location/background/BackgroundLocationContext'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { publishChange } from '../../../backend/meetups/attendance'
import { accept, createMeetup, topicOfMeetup } from '../../../backend/meetups/Meetup'
import { chooseDate } from '../../../testing/chooseDate'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { typeText } from '../../../testing/typeText'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { MyMeetupCards } from '../card/MyMeetupCards.testing'
import { MeetupFormStore } from '../form/comments-permission/MeetupFormStore'

const HOUR_MS = 3_600_000
const TOMORROW = new Date().setHours(24, 0, 0, 0)
const trackClientAction = vi.fn(async () => {})
const createMeetupCheckInGeofence = vi.fn(async () => {})
const removeMeetupCheckInGeofence = vi.fn(async () => {})

beforeAll(() =>
  Promise.all([
    import('../actions/OpenMeetupDialog'),
    import('./EventRendererEditEventForm'),
    import('@/clubs/members/ClubEventMemberPicker'),
    import('@/ui/inputs/DatePickerSheet'),
  ]),
)

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
})

/** Opens the form for one of Ada's meetups, from her list. */
async function openForm(changes: Partial<ReturnType<typeof createMeetup>> = {}) {
  const backend = startBackend()
  const { known } = backend.data.meetups
  known.clear()
  const times = { startsAt: TOMORROW + 10 * HOUR_MS, endsAt: TOMORROW + 12 * HOUR_MS }
  const meetup = createMeetup({ id: 'm', name: 'Picnic', creatorId: 'ada', ...times, ...changes })
  meetup.answers.set('ada', 'ACCEPTED').set('bruno', 'DECLINED')
  known.set('m', meetup)
  renderWithBackend(
    <AnalyticsContext value={{ trackClientAction } as Partial<Analytics> as Analytics}>
      <BackgroundLocationContext
        value={{
          permissionState: 'granted',
          requestPermissions: async () => {},
          createMeetupCheckInGeofence,
          removeMeetupCheckInGeofence,
          updatePreferences: async () => {},
        }}
      >
        <ToastProvider>
          <MemoryRouter>
            <ConnectedToGateway>
              <BlockedUserContext
                value={{ isUserBlocked: () => false, hasUserBlockedMe: (id) => id === 'cleo' }}
              >
                <MyMeetupCards />
              </BlockedUserContext>
            </ConnectedToGateway>
          </MemoryRouter>
        </ToastProvider>
      </BackgroundLocationContext>
    </AnalyticsContext>,
    backend,
  )
  await userEvent.click(await screen.findByRole('button', { name: 'More options' }))
  await userEvent.click(await screen.findByText('Edit meetup'))
  await screen.findByRole('button', { name: 'Save' })
  return { backend, meetup }
}

const save = async () => userEvent.click(await screen.findByRole('button', { name: 'Save' }))
const formGoes = () => waitFor(() => expect(screen.queryByRole('button', { name: 'Save' })).toBeNull())
const refuse = (subCodes: number[]) => ({
  errors: [{ message: 'No', extensions: { code: GraphQLErrorCode.EVENT_VALIDATION_FAILED, subCodes } }],
})

it('doesn’t tell organisers who aren’t the host that somebody who has blocked them is going', async () => {
  const answers = accept(['cleo', 'greta'])
  await openForm({ clubId: 'riverside-raiders', creatorId: 'greta', answers })
  expect(screen.getByText(/^You, /).textContent).toBe('You, Greta Novak')
})

it('saves what the host has changed and nothing else, even if the phone can’t remind them', async () => {
  createMeetupCheckInGeofence.mockRejectedValueOnce(new Error('No room for another place'))
  const { backend, meetup } = await openForm({
    details: 'Bring cake',
    address: 'The big meadow',
    place: { lat: 51.5, lng: -0.125 },
    discordChannelId: 'discord',
    allInvited: true,
    commentsPermissions: 'NO_ONE',
  })
  const before = { ...meetup }
  typeText('  Night picnic ')
  await save()
  await formGoes()
  expect(meetup).toEqual({ ...before, name: 'Night picnic' })
  await screen.findByRole('button', { name: 'Night picnic' })
  expect(backend.control.getReceived('EditEventMutation')[0]!.variables.input).toMatchObject({
    location: '[-0.125, 51.5]',
    userIds: ['ada', 'bruno'],
    avatarFile: null,
    hasEventPhotoChanged: false,
  })
  expect(createMeetupCheckInGeofence).toHaveBeenCalledWith(expect.objectContaining({ name: 'Night picnic' }))
  expect(trackClientAction).toHaveBeenCalledWith('EditEvent', { eventId: 'm' })
  expect(MeetupFormStore.get('meetupCommentsPermissons')).toBe('NO_ONE')
})

it.each([
  ['the form hears of it', true],
  ['the push is lost', false],
])('does not undo what somebody else changes in the meantime, when %s', async (_, isHeard) => {
  // The form shows it as a quarter past.
  const { backend, meetup } = await openForm({ startsAt: TOMORROW + 10.2 * HOUR_MS })
  await untilSubscribed(backend, topicOfMeetup(meetup))
  typeText('Night picnic')
  const changes = { details: 'Bring cake', address: 'The big meadow', startsAt: TOMORROW + 11 * HOUR_MS }
  Object.assign(meetup, changes, { name: 'Lunch' })
  if (isHeard) {
    act(() => publishChange(backend.data, meetup))
    await screen.findAllByText('The big meadow')
  }
  await save()
  await formGoes()
  expect(meetup).toMatchObject({ ...changes, name: 'Night picnic' })
})

it('does not undo what somebody else changes after the host has only looked at a time, or undone a change', async () => {
  const { backend, meetup } = await openForm()
  await untilSubscribed(backend, topicOfMeetup(meetup))
  await chooseDate('START DATE', new Date(meetup.startsAt).toISOString())
  typeText('Night picnic')
  typeText('Picnic')
  const changes = { name: 'Lunch', address: 'The big meadow', startsAt: TOMORROW + 11 * HOUR_MS }
  Object.assign(meetup, changes)
  act(() => publishChange(backend.data, meetup))
  await screen.findAllByText('The big meadow')
  await save()
  await formGoes()
  expect(meetup).toMatchObject(changes)
})

it('the phone does not remind somebody who edits a meetup without going to it', async () => {
  const { meetup } = await openForm()
  meetup.answers.set('ada', 'DECLINED')
  await save()
  await formGoes()
  expect(createMeetupCheckInGeofence).not.toHaveBeenCalled()
})

it('accepts the longest name that its field allows, keeps a place that is not on the map, and removes a photo', async () => {
  const { meetup } = await openForm({ address: 'At Bruno’s', photoId: 'places/meadow', endsAt: null })
  const name = 'a'.repeat(document.querySelector('ion-input')!.maxlength!)
  typeText(name)
  await userEvent.click(screen.getByRole('button', { name: 'Remove' }))
  await save()
  await formGoes()
  expect(meetup).toMatchObject({ name, address: 'At Bruno’s', place: null, photoId: null, endsAt: null })
})

it('warns about an end before the start, and disables saving', async () => {
  const { meetup } = await openForm()
  await chooseDate('START DATE', new Date(TOMORROW + 36 * HOUR_MS).toISOString())
  const saveButton = screen.getByRole<HTMLButtonElement>('button', { name: 'Save' })
  await screen.findByText('A meetup has to last at least 15 minutes.')
  expect(saveButton.disabled).toBe(true)

  await chooseDate('END DATE', new Date(TOMORROW + 38 * HOUR_MS).toISOString())
  await waitFor(() => expect(saveButton.disabled).toBe(false))
  await save()
  await formGoes()
  expect(meetup.startsAt).toBe(TOMORROW + 36 * HOUR_MS)
})

it('says what is wrong at its field, and everything else in a toast, without losing anything', async () => {
  const { backend, meetup } = await openForm({ address: 'The big meadow', photoId: 'places/meadow' })
  typeText('Stupid picnic')
  await save()
  await screen.findByText('Naming Requirements:')

  const { INAPPROPRIATE_PHOTO, RESTRICTED_LOCATION, INAPPROPRIATE_DETAILS } = GraphQLErrorCode
  backend.control.answer('EditEventMutation', refuse([INAPPROPRIATE_PHOTO]))
  await save()
  const photoHint = await screen.findByText(/that the photo follows/)
  await userEvent.click(screen.getByRole('button', { name: 'Remove' }))
  expect(photoHint.isConnected).toBe(false)

  backend.control.answer('EditEventMutation', refuse([RESTRICTED_LOCATION, INAPPROPRIATE_DETAILS]))
  await save()
  await screen.findByText(/that the location follows/)
  await screen.findByText(/that the description follows/)
  expect(screen.queryByText('Naming Requirements:')).toBeNull()
  expect(screen.getAllByRole('alert')).toHaveLength(2)

  const { LIVE_EVENT_GEOFENCE_VIOLATION } = GraphQLErrorCode
  const general = [refuse([]), refuse([1]), { status: 503 }, refuse([LIVE_EVENT_GEOFENCE_VIOLATION])]
  for (const answer of general) {
    backend.control.answer('EditEventMutation', answer)
    await save()
    const toast = await screen.findByText('Sorry, something went wrong. Please try again.')
    await userEvent.click(toast)
    await waitFor(() => expect(toast.isConnected).toBe(false))
  }
  expect(document.querySelector('ion-input')!.value).toBe('Stupid picnic')
  expect(meetup.name).toBe('Picnic')
})

it('says that anyone can see a meetup whose group has become private since', async () => {
  await openForm({ clubId: 'night-owls', isPrivate: false })
  await screen.findByText('Anyone can find this Night Owls meetup on the map and share it.')
})

it('invites more people from the group once the host has confirmed the selection', async () => {
  const { backend } = await openForm({ clubId: 'riverside-raiders' })
  const choose = async (button: string) => {
    await userEvent.click(screen.getByRole('button', { name: "WHO'S GOING, You" }))
    await userEvent.click(await screen.findByText('Simran Singh'))
    await userEvent.click(screen.getAllByRole('button', { name: button }).at(-1)!)
    await waitFor(() => expect(screen.queryByText('Simran Singh')).toBeNull())
  }
  await choose('Back')
  await choose('Done')
  await save()
  await formGoes()
  const [request] = backend.control.getReceived('EditEventMutation')
  expect(request!.variables.input).toMatchObject({ userIds: ['ada', 'bruno', 'simran-singh'] })
})

it('removes the selected Discord channel, and locks the form while it is being saved', async () => {
  const { backend, meetup } = await openForm({ clubId: 'riverside-raiders', discordChannelId: 'news' })
  const channel = await screen.findByRole('button', { name: 'Select a Discord channel, #news' })
  await userEvent.click(within(channel.parentElement!).getByRole('button', { name: 'Clear' }))
  const release = backend.control.hold('EditEventMutation')
  await save()
  expect(screen.queryByRole('button', { name: 'CHOOSE PHOTO' })?.closest('[inert]')).toBeTruthy()
  release()
  await formGoes()
  expect(backend.control.getReceived('EditEventMutation')[0]!.variables.input).toMatchObject({
    discordChannelId: null,
  })
  expect(meetup.discordChannelId).toBeNull()
})

it('asks before changes are discarded, but not if there are none or they are being saved', async () => {
  const { backend, meetup } = await openForm()
  const goBack = () => userEvent.click(screen.getByRole('button', { name: 'Back' }))
  typeText('Night picnic')
  await goBack()
  const question = await screen.findByRole('dialog', { name: 'Discard your changes?' })
  await userEvent.click(within(question).getByText('Cancel'))
  expect(document.querySelector('ion-input')!.value).toBe('Night picnic')
  typeText('Picnic')
  await goBack()
  await formGoes()

  await userEvent.click(screen.getByRole('button', { name: 'More options' }))
  await userEvent.click(await screen.findByText('Edit meetup'))
  await screen.findByRole('button', { name: 'Save' })
  typeText('Late picnic')
  const release = backend.control.hold('EditEventMutation')
  await save()
  await goBack()
  await formGoes()
  release()
  await waitFor(() => expect(meetup.name).toBe('Late picnic'))
})

it('keeps what the host has saved while an earlier change was still being uploaded', async () => {
  const { backend, meetup } = await openForm({ photoId: 'places/meadow' })
  await userEvent.click(screen.getByRole('button', { name: 'Remove' }))
  const release = backend.control.hold('EditEventMutation')
  await save()
  await userEvent.click(screen.getByRole('button', { name: 'Back' }))
  await formGoes()

  await userEvent.click(screen.getByRole('button', { name: 'More options' }))
  await userEvent.click(await screen.findByText('Edit meetup'))
  await screen.findByRole('button', { name: 'Save' })
  typeText('Night picnic')
  await save()
  await delay(100)
  release()
  await formGoes()
  await waitFor(() => expect(meetup).toMatchObject({ name: 'Night picnic', photoId: null }))
})

it('shows that saving has failed even after the form was closed', async () => {
  const { backend } = await openForm()
  const answer = refuse([GraphQLErrorCode.INAPPROPRIATE_NAME])
  const release = backend.control.hold('EditEventMutation', answer)
  await save()
  await userEvent.click(screen.getByRole('button', { name: 'Back' }))
  await formGoes()
  release()
  await screen.findByText('Sorry, something went wrong. Please try again.')
})

const REFUSED = { data: { deleteEvent: null }, errors: [{ message: 'No', path: ['deleteEvent'] }] }

async function deleteMeetup() {
  await userEvent.click(screen.getByRole('button', { name: 'Delete meetup' }))
  const question = await screen.findByRole('dialog', { name: 'Delete this meetup?' })
  await userEvent.click(within(question).getByText('Delete'))
  await waitFor(() => expect(question.isConnected).toBe(false))
}

it('a deletion whose response was lost removes the meetup', async () => {
  const { backend, meetup } = await openForm()
  backend.control.answer('DeleteEventMutation', { isDone: true, status: 504 })
  await deleteMeetup()
  await waitFor(() => expect(screen.queryByText(meetup.name)).toBeNull())
  expect(trackClientAction).toHaveBeenCalledWith('DeleteEvent', { eventId: 'm' })
  expect(removeMeetupCheckInGeofence).toHaveBeenCalledWith('m')
  expect(screen.queryByRole('alert')).toBeNull()
})

it.each([
  ['refused along with an empty response', { body: REFUSED }],
  ['not carried out', { body: { data: { deleteEvent: { success: false, removedEventId: null } } } }],
])('a deletion that is %s does not remove the meetup anywhere', async (_, answer) => {
  const { backend, meetup } = await openForm()
  backend.control.answer('DeleteEventMutation', answer)
  await deleteMeetup()
  await screen.findByText('Something went wrong')
  expect(screen.getByText(meetup.name)).toBeTruthy()
  expect(trackClientAction).not.toHaveBeenCalled()

  await deleteMeetup()
  await waitFor(() => expect(screen.queryByText(meetup.name)).toBeNull())
  expect(trackClientAction).toHaveBeenCalledWith('DeleteEvent', { eventId: 'm' })
  expect(backend.data.meetups.known.size).toBe(0)
})
