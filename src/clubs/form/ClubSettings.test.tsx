import { act, cleanup, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { delay } from 'es-toolkit'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { type Club, topicOfClub } from '../../../backend/clubs/Club'
import { publishClubChange } from '../../../backend/clubs/publishClubChange'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { typeText } from '../../../testing/typeText'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { type ClubsPageState, ClubsPageStateContext } from '../current/ClubsPageStateContext'
import ClubSettings from './ClubSettings'

const close = vi.fn()
const closeMenu = vi.fn()
const removeClub = vi.fn()

beforeAll(() => import('@/map/location-picker/LocationPicker'))

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(console, 'info').mockReturnValue()
})

/** Opens the form for one of Ada's groups. */
async function openForm(changes: Partial<Club> = {}, backend = startBackend()) {
  const [club] = backend.data.clubs
  Object.assign(club!, changes)
  renderWithBackend(
    <ConnectedToGateway>
      <ToastProvider>
        <ClubsPageStateContext value={{ removeClub } as Partial<ClubsPageState> as ClubsPageState}>
          <ClubSettings clubId={club!.id} close={close} closeMenu={closeMenu} />
        </ClubsPageStateContext>
      </ToastProvider>
    </ConnectedToGateway>,
    backend,
  )
  await screen.findByRole('button', { name: 'Save' })
  const getInput = () => backend.control.getReceived('UpdateClubMutation').at(-1)!.variables.input
  return { backend, club: club!, getInput }
}

const save = () => userEvent.click(screen.getByRole('button', { name: 'Save' }))
const refuse = (code: number, subCodes?: number[]) => ({
  errors: [{ message: 'No', extensions: { code, subCodes } }],
})

it('saves what the person has changed and nothing else', async () => {
  const { club, getInput } = await openForm()
  const { channels, memberIds, ...before } = club
  typeText(' River Raiders ')
  await save()
  await waitFor(() => expect(close).toHaveBeenCalled())
  expect(club).toMatchObject({ ...before, name: 'River Raiders' })
  expect(getInput()).toMatchObject({ newName: ' River Raiders ', updatePhoto: false, avatarFile: null })
})

it.each(['', 'At Ada’s'])('renames a group whose home base is not on the map: "%s"', async (address) => {
  const { club } = await openForm({ address, place: undefined })
  typeText('River Raiders')
  await save()
  await waitFor(() => expect(close).toHaveBeenCalled())
  expect(club).toMatchObject({ name: 'River Raiders', address, place: undefined })
})

it('saves a group for which nobody has decided yet who can do what', async () => {
  const undecided = { disableChannelCreation: null, onlyAllowAdminsToCreateEvents: null }
  const { club } = await openForm(undecided as object)
  await save()
  await waitFor(() => expect(close).toHaveBeenCalled())
  expect(club).toMatchObject({ disableChannelCreation: false, onlyAllowAdminsToCreateEvents: false })
})

it('removes the photo', async () => {
  const { club } = await openForm()
  await userEvent.click(screen.getByRole('button', { name: 'Remove' }))
  await save()
  await waitFor(() => expect(close).toHaveBeenCalled())
  expect(club.photoId).toBeNull()
})

it('does not undo what somebody else changes in the meantime', async () => {
  const { backend, club } = await openForm()
  await untilSubscribed(backend, topicOfClub(club))
  typeText('River Raiders')
  Object.assign(club, { name: 'Raiders', address: 'The new bridge', disableChannelCreation: false })
  act(() => publishClubChange(backend.data, club))
  await screen.findByText('The new bridge')
  expect(document.querySelector('ion-input')!.value).toBe('River Raiders')
  await save()
  await waitFor(() => expect(close).toHaveBeenCalled())
  expect(club).toMatchObject({
    name: 'River Raiders',
    address: 'The new bridge',
    disableChannelCreation: false,
  })
})

it('keeps a group private if somebody else makes it so after the person has turned the switch there and back', async () => {
  const { backend, club } = await openForm()
  await untilSubscribed(backend, topicOfClub(club))
  const toggle = screen.getByText('Private group').closest('ion-toggle')!
  await userEvent.click(toggle)
  await userEvent.click(toggle)
  Object.assign(club, { isPrivate: true, address: 'The new bridge' })
  act(() => publishClubChange(backend.data, club))
  await screen.findByText('The new bridge')
  typeText('River Raiders')
  await save()
  await waitFor(() => expect(close).toHaveBeenCalled())
  expect(club).toMatchObject({ name: 'River Raiders', isPrivate: true })
})

it('keeps a group private if somebody else has made it so without the form hearing of it', async () => {
  const { club } = await openForm()
  typeText('River Raiders')
  Object.assign(club, { isPrivate: true, address: 'The new bridge' })
  await save()
  await waitFor(() => expect(close).toHaveBeenCalled())
  expect(club).toMatchObject({ name: 'River Raiders', isPrivate: true, address: 'The new bridge' })
})

it('closes nothing that was opened after the form if the response comes late', async () => {
  const { backend, club } = await openForm()
  typeText('River Raiders')
  const answer = backend.control.hold('UpdateClubMutation')
  await save()
  await waitFor(() => expect(backend.control.getReceived('UpdateClubMutation')).toHaveLength(1))
  cleanup()
  answer()
  await waitFor(() => expect(club.name).toBe('River Raiders'))
  await delay(100)
  expect(close).not.toHaveBeenCalled()
})

it('keeps a group private if the person makes it so while an earlier change is still being uploaded', async () => {
  const { backend, club } = await openForm()
  await userEvent.click(screen.getByRole('button', { name: 'Remove' }))
  const answer = backend.control.hold('UpdateClubMutation')
  await save()
  await waitFor(() => expect(backend.control.getReceived('UpdateClubMutation')).toHaveLength(1))
  cleanup()
  await openForm({}, backend)
  await userEvent.click(screen.getByText('Private group'))
  await save()
  await delay(100)
  answer()
  await waitFor(() => expect(close).toHaveBeenCalled())
  await waitFor(() => expect(club).toMatchObject({ isPrivate: true, photoId: null }))
})

const { CLUB_VALIDATION_FAILED, INAPPROPRIATE_ADDRESS, INAPPROPRIATE_NAME, INAPPROPRIATE_PHOTO } =
  GraphQLErrorCode
const SORRY = 'Sorry, something went wrong. Please try again.'

it.each([
  [refuse(CLUB_VALIDATION_FAILED, [INAPPROPRIATE_NAME, 999]), 'Naming Requirements:'],
  [refuse(CLUB_VALIDATION_FAILED, [GraphQLErrorCode.RESTRICTED_LOCATION]), /that the location follows/],
  [refuse(CLUB_VALIDATION_FAILED, [INAPPROPRIATE_ADDRESS]), /that the location follows/],
  [refuse(CLUB_VALIDATION_FAILED, [INAPPROPRIATE_PHOTO]), /that the photo follows/],
  [refuse(CLUB_VALIDATION_FAILED, [999]), SORRY],
  [refuse(CLUB_VALIDATION_FAILED), SORRY],
  [refuse(INAPPROPRIATE_ADDRESS), SORRY],
  [refuse(INAPPROPRIATE_PHOTO), /^This photo may violate/],
  [refuse(GraphQLErrorCode.INAPPROPRIATE_CONTENT), /^We've detected content/],
  [refuse(GraphQLErrorCode.INAPPROPRIATE_CONTENT_NAME), /^Name contains language/],
  [refuse(GraphQLErrorCode.INVALID_COMMUNITY_NAME), /between 3-30 characters/],
  [{ status: 503 }, SORRY],
])('says why a change was refused, and loses nothing: %j', async (answer, text) => {
  const { backend, club } = await openForm()
  backend.control.answer('UpdateClubMutation', answer)
  typeText('River Raiders')
  await save()
  await screen.findByText(text)
  expect(screen.getAllByRole('alert')).toHaveLength(1)
  expect(document.querySelector('ion-input')!.value).toBe('River Raiders')
  expect([club.name, close.mock.calls]).toEqual(['Riverside Raiders', []])
})

it('asks which group to delete, says there why it could not be deleted, and opens the next group once it is', async () => {
  const { backend, club } = await openForm()
  backend.control.answer('DeleteClubMutation', {
    errors: [{ message: 'It has to be kept.', extensions: { display: true } }],
  })
  await userEvent.click(screen.getByRole('button', { name: 'DELETE GROUP' }))
  const question = await screen.findByRole('dialog', { name: 'Delete this Group?' })
  within(question).getByText(club.name)
  await userEvent.click(within(question).getByText('Delete'))
  await within(question).findByText('It has to be kept.')
  expect([closeMenu.mock.calls, removeClub.mock.calls]).toEqual([[], []])

  // Only the response is lost.
  backend.control.answer('DeleteClubMutation', { isDone: true, status: 504 })
  await userEvent.click(within(question).getByText('Delete'))
  await waitFor(() => expect(removeClub).toHaveBeenCalledExactlyOnceWith(club.id))
  expect(closeMenu).toHaveBeenCalled()
  expect(backend.data.clubs).not.toContain(club)
})
