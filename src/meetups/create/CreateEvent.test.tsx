import { act, cleanup, fireEvent, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import type { CreateEventTestQuery } from '@/__generated__/CreateEventTestQuery.graphql'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { QueryView } from '@/core/graphql/QueryView'
import { DraftStore } from '@/core/storage/DraftStore'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { BackgroundLocationContext } from '@/location/background/BackgroundLocationContext'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { tap } from '../../../testing/tap'
import { typeText } from '../../../testing/typeText'
import { CreateEvent, type MeetupPlace } from './CreateEvent'

const SORRY = 'Sorry, something went wrong. Please try again.'
const createMeetupCheckInGeofence = vi.fn(async () => {})
const onEventCreated = vi.fn()

beforeAll(() =>
  Promise.all([
    import('./CreateEventFlow'),
    import('@/clubs/members/ClubEventMemberPicker'),
    import('@/clubs/members/ClubMembersConnectionLoader'),
  ]),
)

afterEach(() => void vi.useRealTimers())

beforeEach(() => {
  vi.clearAllMocks()
  DraftStore.clear()
  vi.spyOn(console, 'error').mockReturnValue()
})

/** The meetups of Ada's group, and a button to create one. */
const Planned = ({ place }: { place?: MeetupPlace }) => (
  <QueryView<CreateEventTestQuery>
    query={graphql`
      query CreateEventTestQuery {
        me {
          ...CreateEvent_me
        }
        club(id: "riverside-raiders") {
          ...CreateEvent_club
          activeFeed(first: 20) @connection(key: "ClubActivityFeedActiveConnectionLoader_activeFeed") {
            edges {
              node {
                ... on Event {
                  id
                  name
                }
              }
            }
          }
        }
      }
    `}
    variables={{}}
  >
    {({ me, club }) => (
      <>
        <CreateEvent me={me!} club={place ? null : club} place={place} onEventCreated={onEventCreated}>
          {(createNewEvent) => (
            <button type="button" onClick={createNewEvent}>
              New meetup
            </button>
          )}
        </CreateEvent>
        <ol>
          {club!.activeFeed.edges.map(({ node }) => (
            <li key={node.id}>{node.name}</li>
          ))}
        </ol>
      </>
    )}
  </QueryView>
)

const start = (place?: MeetupPlace) =>
  renderWithBackend(
    <BackgroundLocationContext
      value={{
        permissionState: 'granted',
        requestPermissions: async () => {},
        createMeetupCheckInGeofence,
        removeMeetupCheckInGeofence: async () => {},
        updatePreferences: async () => {},
      }}
    >
      <ToastProvider>
        <MemoryRouter>
          <Planned place={place} />
        </MemoryRouter>
      </ToastProvider>
    </BackgroundLocationContext>,
  ).backend

/** The title field of the current draft. A closed form may still be in the page during its animation. */
const findTitle = () =>
  waitFor(() => {
    const title = [...document.querySelectorAll('ion-input')].find((field) => !field.closest('[inert]'))
    if (!title) throw new Error('There is no form')
    return title
  })
const type = async (name: string) => typeText(name, await findTitle())

/** Fills in the form, up to the preview. */
async function compose(name: string) {
  await tap('New meetup')
  await tap('In 1 hour')
  await screen.findByRole('dialog', { name: 'Create a Meetup' })
  await type(name)
  await tap('Continue')
  await tap('Done')
  await screen.findByRole('button', { name: 'Create Meetup' })
}

it('creates a meetup that comes first in its group, even if the phone can’t remind its host', async () => {
  createMeetupCheckInGeofence.mockRejectedValueOnce(new Error('No room for another place'))
  const backend = start()
  await compose('Dragon raid')
  // Going back keeps what was entered in each step.
  await tap('Back')
  await userEvent.click(await screen.findByText('Bruno Okafor'))
  await tap('Back')
  expect((await findTitle()).value).toBe('Dragon raid')
  await type('Night raid')
  await tap('Continue')
  await tap('Done')
  await screen.findByRole('heading', { name: 'Night raid' })

  await tap('Create Meetup')
  await screen.findByText('Meetup created!')
  expect(screen.getAllByRole('listitem')[0]!.textContent).toBe('Night raid')
  expect(onEventCreated).toHaveBeenCalledOnce()
  const [request] = backend.control.getReceived('CreateActivityReminderMutation')
  expect(request!.variables.input).toMatchObject({ userIds: ['bruno'], allInvited: false })
  await waitFor(() => expect(screen.queryByText('Create Meetup')).toBeNull())
})

it('shows what was refused at its field, and logs it once; the next draft starts clean', async () => {
  const backend = start()
  const refuse = (subCodes: number[]) =>
    backend.control.answer('CreateActivityReminderMutation', {
      errors: [{ message: 'No', extensions: { code: GraphQLErrorCode.EVENT_VALIDATION_FAILED, subCodes } }],
    })
  const { INAPPROPRIATE_NAME, LIVE_EVENT_GEOFENCE_VIOLATION } = GraphQLErrorCode
  await compose('Dragon raid')
  refuse([INAPPROPRIATE_NAME, LIVE_EVENT_GEOFENCE_VIOLATION])
  await tap('Create Meetup')
  await screen.findByText('Naming Requirements:')
  expect(screen.queryByText(SORRY)).toBeNull()
  expect(console.error).toHaveBeenCalledOnce()

  await tap('Cancel')
  await tap('Discard')
  await waitFor(() => expect(screen.queryByText('Create Meetup')).toBeNull())
  await compose('Another raid')
  expect(screen.queryByText('Naming Requirements:')).toBeNull()
  refuse([LIVE_EVENT_GEOFENCE_VIOLATION])
  await tap('Create Meetup')
  await screen.findByText(SORRY)
  expect(onEventCreated).not.toHaveBeenCalled()
})

it('creates just one meetup if the response is lost, and saves what was changed before the next attempt', async () => {
  const backend = start()
  const { known } = backend.data.meetups
  const before = known.size
  const lose = () => backend.control.answer('CreateActivityReminderMutation', { isDone: true, status: 504 })
  const failAgain = async () => {
    await tap('Create Meetup')
    await userEvent.click(await screen.findByText(SORRY))
    await waitFor(() => expect(screen.queryByText(SORRY)).toBeNull())
  }
  await compose('Dragon raid')
  lose()
  await failAgain()
  // Nothing is created while it is unknown whether the meetup exists.
  backend.control.answer('findCreatedMeetup_Query', { status: 503 })
  await failAgain()
  await tap('Create Meetup')
  await screen.findByText('Meetup created!')
  expect(screen.getAllByRole('listitem')[0]!.textContent).toBe('Dragon raid')
  expect(onEventCreated).toHaveBeenCalledOnce()
  expect(createMeetupCheckInGeofence).toHaveBeenCalledWith(expect.objectContaining({ name: 'Dragon raid' }))
  expect(known.size).toBe(before + 1)
  await waitFor(() => expect(screen.queryByText('Create Meetup')).toBeNull())

  await compose('Night raid')
  lose()
  await failAgain()
  await tap('Back')
  await userEvent.click(await screen.findByText('Bruno Okafor'))
  await tap('Back')
  await type('Late raid')
  await tap('Continue')
  await tap('Done')
  await tap('Create Meetup')
  await waitFor(() => expect(screen.getAllByRole('listitem')[0]!.textContent).toBe('Late raid'))
  expect(known.size).toBe(before + 2)
  expect([...known.values()].at(-1)!.answers).toEqual(
    new Map([
      ['ada', 'ACCEPTED'],
      ['bruno', 'ACCEPTED'],
    ]),
  )
})

it('still has what was written after the page has closed, until the meetup is created', async () => {
  const open = async () => {
    await tap('New meetup')
    await tap('Custom')
    return (await findTitle()).value
  }
  start()
  await open()
  await type('Dragon raid')
  cleanup()

  start()
  expect(await open()).toBe('Dragon raid')
  await tap('Continue')
  await tap('Done')
  await tap('Create Meetup')
  await waitFor(() => expect(screen.queryByText('Create Meetup')).toBeNull())
  expect(await open()).toBe('')
})

it('asks before it discards a draft, but only if something was entered', async () => {
  const backend = start()
  await tap('New meetup')
  await tap('Custom')
  await screen.findByText('Continue')
  await tap('Back')
  await waitFor(() => expect(screen.queryByText('Continue')).toBeNull())

  await tap('New meetup')
  await tap('Custom')
  await screen.findByText('Continue')
  await type('Dragon raid')
  await tap('Back')
  const question = await screen.findByRole('dialog', { name: 'Discard this meetup?' })
  await userEvent.click(within(question).getByText('Cancel'))
  expect((await findTitle()).value).toBe('Dragon raid')

  // The draft is discarded while the request is running, so its failure must not show.
  const release = backend.control.hold('ValidateActivityReminderMutation', { status: 503 })
  await tap('Continue')
  await tap('Back')
  await userEvent.click(await screen.findByText('Discard'))
  await waitFor(() => expect(screen.queryByText('Continue')).toBeNull())
  release()
  await delay(500)
  expect(screen.queryByText(SORRY)).toBeNull()
})

it('lets nobody change a meetup while it is being created, since that would be lost', async () => {
  const backend = start()
  await compose('Dragon raid')
  const release = backend.control.hold('CreateActivityReminderMutation', { status: 500 })
  await tap('Create Meetup')
  await tap('Back')
  await delay(500)
  expect(screen.getByRole('heading', { name: 'Dragon raid' }).closest('[inert]')).toBeNull()
  release()
  await screen.findByText(SORRY)
  await tap('Back')
  await screen.findByText('Bruno Okafor')
  await tap('Done')
})

it('takes back a meetup that is discarded while it is being created', async () => {
  const backend = start()
  await compose('Dragon raid')
  const release = backend.control.hold('CreateActivityReminderMutation')
  await tap('Create Meetup')
  await tap('Cancel')
  await tap('Discard')
  release()
  await waitFor(() => expect(backend.control.getReceived('DeleteEventMutation')).toHaveLength(1))
  expect(screen.queryByText('Meetup created!')).toBeNull()
  expect(screen.queryByText('Dragon raid')).toBeNull()
})

it('says so if a meetup that was discarded while it was being created may exist', async () => {
  const backend = start()
  await compose('Dragon raid')
  const release = backend.control.hold('CreateActivityReminderMutation', { status: 504 })
  await tap('Create Meetup')
  await tap('Cancel')
  await tap('Discard')
  await waitFor(() => expect(screen.queryByText('Create Meetup')).toBeNull())
  release()
  await screen.findByText('Your meetup may have been created anyway', { exact: false })
})

it('says so if a meetup that is discarded after a failure may exist', async () => {
  const backend = start()
  await compose('Dragon raid')
  backend.control.answer('CreateActivityReminderMutation', { isDone: true, status: 504 })
  await tap('Create Meetup')
  await screen.findByText('Sorry, something went wrong', { exact: false })
  await tap('Cancel')
  await tap('Discard')
  await screen.findByText('Your meetup may have been created anyway', { exact: false })
})

it('says nothing if a meetup that was discarded while it was being created was refused', async () => {
  const backend = start()
  await compose('Dragon raid')
  const errors = [{ message: 'No', extensions: { code: GraphQLErrorCode.EVENT_VALIDATION_FAILED } }]
  const release = backend.control.hold('CreateActivityReminderMutation', { errors })
  await tap('Create Meetup')
  await tap('Cancel')
  await tap('Discard')
  await waitFor(() => expect(screen.queryByText('Create Meetup')).toBeNull())
  release()
  await waitFor(() => expect(console.error).toHaveBeenCalled())
  await delay(500)
  expect(screen.queryByText('Your meetup may have been created anyway', { exact: false })).toBeNull()
})

it('tells people who have taken their time that the start has passed', async () => {
  start()
  await tap('New meetup')
  await tap('Custom')
  await type('Dragon raid')
  const next = (await screen.findByText('Continue')).closest('button')!
  expect(next.disabled).toBe(false)
  vi.setSystemTime(Date.now() + 30 * TimeMs.MINUTE)
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  await screen.findByText('The start time has to be in the future')
  expect(next.disabled).toBe(true)
})

it('leads people back to the form if the start has passed before they create the meetup', async () => {
  const backend = start()
  await compose('Dragon raid')
  vi.setSystemTime(Date.now() + 2 * TimeMs.HOUR)
  await tap('Create Meetup')
  await waitFor(() =>
    expect(screen.getAllByText('The start time has to be in the future')).not.toHaveLength(0),
  )
  await waitFor(async () => expect((await findTitle()).closest('[inert]')).toBeNull())
  expect(backend.control.getReceived('CreateActivityReminderMutation')).toEqual([])
})

it('creates a meetup at a place without a group, and so without invitations; the next one starts empty', async () => {
  const name = 'The Dancing Hare'
  const backend = start({ dropId: 'nowhere', name, location: { lat: 51.5, lng: -0.125 } })
  await tap('New meetup')
  await screen.findByText(name)
  await type('Dragon raid')
  await tap('Continue')
  await tap('Create Meetup')
  await screen.findByText(SORRY)
  const [request] = backend.control.getReceived('CreatePoiMeetupMutation')
  expect(request!.variables.input).toMatchObject({
    dropId: 'nowhere',
    address: name,
    game: 'MRL',
    userIds: [],
  })
  expect(request!.variables.input).not.toHaveProperty('clubId')

  // The old form is still in the page during its closing animation.
  fireEvent.click(screen.getByText('Cancel'))
  fireEvent.click(await screen.findByText('Discard'))
  fireEvent.click(screen.getByText('New meetup'))
  expect((await findTitle()).value).toBe('')
})
