import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { graphql } from 'react-relay'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import type { CreateClubFlowCreateTest_Query } from '@/__generated__/CreateClubFlowCreateTest_Query.graphql'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { QueryView } from '@/core/graphql/QueryView'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import { typeText } from '../../../testing/typeText'
import { type ClubsPageState, ClubsPageStateContext } from '../current/ClubsPageStateContext'
import { CreateClubFlowCreate } from './CreateClubFlowCreate'

const onComplete = vi.fn()
const closeCreateClub = vi.fn()

beforeAll(() => import('@/map/location-picker/LocationPicker'))

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
})

/** Opens the form as Ada, who leads a community of Morletta. */
async function openForm() {
  const maps = simulateMapScript()
  const backend = startBackend()
  renderWithBackend(
    <FeatureFlagContext value={{ hasFeatureFlag: () => true }}>
      <ToastProvider>
        <QueryView<CreateClubFlowCreateTest_Query>
          query={graphql`
            query CreateClubFlowCreateTest_Query {
              me {
                ...CreateClubFlowCreate_me
              }
            }
          `}
          variables={{}}
        >
          {({ me }) => (
            <ClubsPageStateContext value={{ clubIds: ['solo'] } as Partial<ClubsPageState> as ClubsPageState}>
              <CreateClubFlowCreate me={me!} closeCreateClub={closeCreateClub} onComplete={onComplete} />
            </ClubsPageStateContext>
          )}
        </QueryView>
      </ToastProvider>
    </FeatureFlagContext>,
    backend,
  )
  const create = await screen.findByRole<HTMLButtonElement>('button', { name: 'Create' })
  const before = backend.data.clubs.length
  return { backend, maps, create, getNewClubs: () => backend.data.clubs.slice(before) }
}

async function fillIn(maps: ReturnType<typeof simulateMapScript>, name: string) {
  typeText(name)
  await tap(/^GAME/)
  await tap(/Morletta/)
  await tap(/^HOME BASE/)
  await screen.findByRole('button', { name: 'Show my location' })
  const save = screen.getByRole<HTMLButtonElement>('button', { name: 'Save' })
  await waitFor(() => {
    const map = maps[0]!.view.getCanvasContainer()
    act(() => map.dispatchEvent(new MouseEvent('click', { clientX: 200, clientY: 300, bubbles: true })))
    expect(save.disabled).toBe(false)
  })
  await tap('Save')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Save' })).toBeNull())
}

it('says what is missing until it has been filled in', async () => {
  const { maps, create, getNewClubs } = await openForm()
  const readHints = () => screen.queryAllByRole('alert').map(({ textContent }) => textContent)
  expect([create.getAttribute('aria-disabled'), readHints()]).toEqual(['true', []])
  await userEvent.click(create)
  expect(readHints()).toEqual([
    'Please choose a name of at least 3 characters.',
    'Where’s your home base?',
    'Select the game that your group primarily plays',
  ])
  await fillIn(maps, 'Lunch break')
  expect([create.getAttribute('aria-disabled'), readHints()]).toEqual(['false', []])
  expect(getNewClubs()).toEqual([])
})

it('creates just one group if the response is lost, and saves what was changed before the next attempt', async () => {
  const { backend, maps, create, getNewClubs } = await openForm()
  // Another group of hers has the same name.
  const older = backend.data.clubs.find(({ creatorId }) => creatorId === 'ada')!
  Object.assign(older, { id: 'solo', name: 'River Raiders', otherMembers: 0, memberIds: ['ada'] })
  await fillIn(maps, ' River Raiders ')
  backend.control.answer('CreateClubMutation', { isDone: true, status: 504 })
  await userEvent.click(create)
  await screen.findByText('Sorry, something went wrong. Please try again.')
  expect(onComplete).not.toHaveBeenCalled()

  typeText('Bridge Raiders')
  await userEvent.click(create)
  await waitFor(() => expect(onComplete).toHaveBeenCalledExactlyOnceWith(getNewClubs()[0]!.id))
  expect(getNewClubs()).toMatchObject([
    { name: 'Bridge Raiders', game: 'MRL', isPrivate: true, creatorId: 'ada', badgeGrants: [] },
  ])
})

it('marks a public group as part of the host’s programme, and drops the mark when the game changes', async () => {
  const { maps, create, getNewClubs } = await openForm()
  await fillIn(maps, 'Lunch break')
  const findSwitch = (text: string) => screen.getByText(text).closest('ion-toggle')!
  const turn = (text: string, checked: boolean) =>
    act(() => void findSwitch(text).dispatchEvent(new CustomEvent('ionChange', { detail: { checked } })))
  const PROGRAMME = 'Hosted by a Community Leader'
  expect(findSwitch(PROGRAMME).disabled).toBe(true)
  turn('Private group', false)
  turn(PROGRAMME, true)
  await tap(/^GAME/)
  await tap(/Tumbrikka/)
  expect(screen.queryByText(PROGRAMME)).toBeNull()
  await tap(/^GAME/)
  await tap(/Morletta/)
  expect(findSwitch(PROGRAMME).checked).toBe(false)
  turn(PROGRAMME, true)
  await userEvent.click(create)
  await waitFor(() => expect(onComplete).toHaveBeenCalled())
  expect(getNewClubs()).toMatchObject([{ isPrivate: false, badgeGrants: ['MARKED_CL_CLUB'] }])
})

it('says in the form why a group was refused, and asks before it is discarded', async () => {
  const { backend, maps, create, getNewClubs } = await openForm()
  await fillIn(maps, 'A name that is much too long for a group')
  await userEvent.click(create)
  await screen.findByText('Please choose a group name between 3-30 characters long.')
  const { INAPPROPRIATE_ADDRESS: code } = GraphQLErrorCode
  backend.control.answer('CreateClubMutation', { errors: [{ message: 'No', extensions: { code } }] })
  await userEvent.click(create)
  await screen.findByText(/^We've detected content/)
  typeText('Stupid people')
  await userEvent.click(create)
  await screen.findByText('Naming Requirements:')
  expect(screen.getAllByRole('alert')).toHaveLength(1)

  // A group whose request is already on its way must not remain, either.
  typeText('Lunch break')
  const release = backend.control.hold('CreateClubMutation')
  await userEvent.click(create)
  await tap('Back')
  const question = await screen.findByRole('dialog', { name: 'Discard this group?' })
  expect(closeCreateClub).not.toHaveBeenCalled()
  await userEvent.click(within(question).getByText('Discard'))
  await waitFor(() => expect(closeCreateClub).toHaveBeenCalled())
  release()
  await waitFor(() => expect(backend.control.getReceived('DeleteClubMutation')).toHaveLength(1))
  await waitFor(() => expect(getNewClubs()).toEqual([]))
  expect(onComplete).not.toHaveBeenCalled()
})
