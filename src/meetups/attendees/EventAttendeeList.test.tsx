import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { UserProfileDialogContext } from '@/ui/people/UserProfileDialogContext'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { publishChange } from '../../../backend/meetups/attendance'
import { accept, type Meetup } from '../../../backend/meetups/Meetup'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { typeText } from '../../../testing/typeText'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { MyMeetupCards } from '../card/MyMeetupCards.testing'

// Loads the lazy code ahead, so that the tests don't wait for it.
import '../actions/OpenMeetupDialog'
import './EventAttendeeList'

const viewUser = vi.fn()

/** Ada opens the list from a meetup's card. */
async function openList(changes: Partial<Meetup>, blockerId?: string) {
  const backend = startBackend()
  const meetup = backend.data.meetups.known.get('sunday-picnic')!
  Object.assign(meetup, { answers: accept(['bruno', 'ada', 'cleo']) }, changes)
  backend.data.meetups.known = new Map([[meetup.id, meetup]])
  const { user } = renderWithBackend(
    <MemoryRouter>
      <ConnectedToGateway>
        <UserProfileDialogContext value={{ viewUser }}>
          <BlockedUserContext
            value={{ isUserBlocked: () => false, hasUserBlockedMe: (id) => id === blockerId }}
          >
            <MyMeetupCards />
          </BlockedUserContext>
        </UserProfileDialogContext>
      </ConnectedToGateway>
    </MemoryRouter>,
    backend,
  )
  await user.click(await screen.findByRole('button', { name: /^\d Going$/ }))
  await screen.findByText('@bruno')
  const getFilters = () =>
    backend.control
      .getReceived('EventMembersConnectionLoaderQuery')
      .map(({ variables }) => variables!.filterByName)
  return { backend, user, meetup, getFilters }
}

it('shows the host separately, names in the colours of their roles, and opens a profile', async () => {
  const { user, backend } = await openList({})
  expect(screen.getAllByRole('heading', { level: 3 }).map(({ textContent }) => textContent)).toEqual([
    'Host',
    'Attendees',
  ])
  const [host, guest] = ['Ada Fernsby', 'Bruno Okafor'].map((name) => screen.getByText(name))
  expect(host!.compareDocumentPosition(guest!)).toBe(Node.DOCUMENT_POSITION_FOLLOWING)
  expect([host, guest].map((name) => name!.style.color)).toEqual(['var(--text-club-owner)', ''])
  await user.click(guest!)
  expect(viewUser).toHaveBeenCalledExactlyOnceWith('bruno', 'event_attendee_list')
  expect(backend.control.getReceived('EventMembersConnectionLoaderQuery')[0]!.variables).toMatchObject({
    first: 50,
    eventId: 'sunday-picnic',
    filterByName: '',
    clubId: 'riverside-raiders',
    hasClubId: true,
  })
})

it.each([
  ['a guest does not see', 'bruno', false],
  ['the host sees', 'ada', true],
])('%s somebody who has blocked them', async (_, creatorId, isShown) => {
  await openList({ creatorId }, 'cleo')
  expect(screen.queryByText('@cleo') !== null).toBe(isShown)
})

it('searches for names of three letters or more after a moment, and shows everybody again at once', async () => {
  const { user, getFilters } = await openList({})
  typeText(' br')
  await screen.findByText('Search must have at least 3 characters')
  await new Promise((resolve) => setTimeout(resolve, 600))
  expect(getFilters()).toEqual([''])
  typeText(' @bru ')
  expect(getFilters()).toEqual([''])
  await waitFor(() => expect(screen.queryByText('@cleo')).toBeNull())
  await screen.findByText('@bruno')
  expect(getFilters()).toEqual(['', 'bru'])
  expect(screen.queryByRole('heading', { name: 'Host' })).toBeNull()

  typeText('nobody')
  await screen.findByText('No one found')
  await user.click(screen.getByRole('button', { name: 'Clear' }))
  expect(screen.queryByText('No one found')).toBeNull()
  await screen.findByText('@cleo')
})

it('updates who has arrived when somebody changes the tab, from a little before the start', async () => {
  const { user, meetup } = await openList({ startsAt: Date.now() + 14 * 60_000, clubId: null })
  expect(screen.getByText('Ada Fernsby').style.color).toBe('')
  meetup.answers.set('cleo', 'CHECKED_IN')
  await user.click(screen.getByRole('tab', { name: '0 Checked In' }))
  await screen.findByRole('tab', { name: '1 Checked In' })
  await screen.findByText('@cleo')
  expect(screen.queryByText('@bruno')).toBeNull()
})

it('keeps up with who is coming and who is not', async () => {
  const { backend, meetup } = await openList({ startsAt: Date.now() + 14 * 60_000 })
  await untilSubscribed(backend, `meetup-${meetup.id}`)
  meetup.answers.set('bruno', 'DECLINED')
  publishChange(backend.data, meetup)
  await screen.findByRole('tab', { name: '2 Going' })
  await waitFor(() => expect(screen.queryByText('@bruno')).toBeNull())
})

it('has no tabs while nobody can have arrived yet', async () => {
  await openList({ startsAt: Date.now() + 16 * 60_000 })
  expect(screen.queryByRole('tab')).toBeNull()
})
