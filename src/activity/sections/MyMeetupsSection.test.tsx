import { act, render, screen, waitFor, within } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { beforeAll, expect, it, vi } from 'vitest'
import type { MyMeetupsSectionTest_Query } from '@/__generated__/MyMeetupsSectionTest_Query.graphql'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { encodeActionData } from '@/core/navigation/url-actions/actionData'
import { UrlActionProvider } from '@/core/navigation/url-actions/UrlActionProvider'
import { EventDetailsProvider } from '@/meetups/card/lazyCards'
import type { Backend } from '../../../backend/createBackend'
import { accept, createMeetup, type Meetup } from '../../../backend/meetups/Meetup'
import { corruptField } from '../../../testing/corruptField'
import { goOffline } from '../../../testing/goOffline'
import { simulateViewport } from '../../../testing/simulateViewport'
import { startBackend } from '../../../testing/startBackend'
import { ActivityCenterPageLayout } from '../center/ActivityCenterPageLayout'
import { MyMeetupsSection } from './MyMeetupsSection'

// Loads the lazy code ahead, so that the tests don't wait for it.
import '@/meetups/details/EventDetailsQR'

const HOUR_MS = 3_600_000
const START = Date.now() + HOUR_MS

const bringIntoView = simulateViewport()

function RefreshButton() {
  const refresh = useRefresh()
  return (
    <button type="button" onClick={() => refresh()}>
      Refresh
    </button>
  )
}

beforeAll(() => EventDetailsProvider.preload())

/** Ada goes to these meetups, which begin the given number of hours after `START`. */
function open(meetups: (Partial<Meetup> & { name: string; hours: number })[], search = '') {
  const backend = startBackend()
  corruptField('Broken record', 'creator')
  backend.data.meetups.known = new Map(
    meetups.map(({ hours, ...meetup }) => {
      const startsAt = START + hours * HOUR_MS
      const times = { startsAt, endsAt: startsAt + HOUR_MS }
      return [meetup.name, createMeetup({ id: meetup.name, answers: accept(['ada']), ...times, ...meetup })]
    }),
  )
  const page = render(
    <MemoryRouter initialEntries={[`/${search}`]}>
      <UrlActionProvider>
        <QuillmarPageProvider isActivePage pageId="page">
          <ActivityCenterPageLayout>
            <QueryView<MyMeetupsSectionTest_Query>
              query={graphql`
                query MyMeetupsSectionTest_Query {
                  me {
                    ...MyMeetupsSection_me
                  }
                }
              `}
              variables={{}}
            >
              {({ me }) => (
                <>
                  <RefreshButton />
                  <MyMeetupsSection me={me!} game="MRL" />
                </>
              )}
            </QueryView>
          </ActivityCenterPageLayout>
        </QuillmarPageProvider>
      </UrlActionProvider>
    </MemoryRouter>,
    { wrapper: GraphQLEnvironmentProvider },
  )
  return { ...page, backend }
}

const getNames = (list: HTMLElement) =>
  [...list.querySelectorAll<HTMLElement>('[data-test-name]')].map(({ dataset }) => dataset.testName)
const findRow = () => screen.findByRole('list', { name: 'My Meetups' })
const findAll = async () => {
  await waitFor(() => expect(document.querySelector('[data-test-id=EventListSlideContainer]')).toBeTruthy())
  return document.querySelector<HTMLElement>('[data-test-id=EventListSlideContainer]')!
}

it('shows the game’s next three meetups, and all of them in order', async () => {
  open([
    { name: 'Later', hours: 3 },
    { name: 'Same time', hours: 1 },
    { name: 'Same time too', hours: 1 },
    { name: 'Another game', hours: 0, game: 'GRIMH' },
    { name: 'Soon', hours: 0 },
  ])
  const row = await findRow()
  expect(getNames(row)).toEqual(['Soon', 'Same time', 'Same time too'])
  act(() => within(row).getByText('View more').click())
  const list = await findAll()
  await waitFor(() => expect(getNames(list)).toEqual(['Soon', 'Same time', 'Same time too', 'Later']))
})

it('leaves out a meetup that can’t be drawn, both in the row and in the whole list', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  open(['Soon', 'Broken record', 'Later'].map((name, hours) => ({ name, hours })))
  const row = await findRow()
  expect(getNames(row)).toEqual(['Soon', 'Later'])
  expect(row.querySelectorAll('li:empty')).toHaveLength(1)
  act(() => screen.getByText('View all').click())
  const list = await findAll()
  await waitFor(() => expect(getNames(list)).toEqual(['Soon', 'Later']))
})

it('offers no more when there are only three, and shows nothing at all without any', async () => {
  const { unmount } = open([1, 2, 3].map((hours) => ({ name: `Meetup ${hours}`, hours })))
  expect(within(await findRow()).queryByText('View more')).toBeNull()
  unmount()
  open([{ name: 'Another game', hours: 0, game: 'GRIMH' }])
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(screen.queryByText('My Meetups')).toBeNull()
})

it.each([
  ['the list with the meetup that it names', 'Fourth', true, true],
  ['only the list if the meetup isn’t in there', 'Called off', true, false],
  ['only the meetup if it is of another game', 'Another game', false, true],
])('an address opens %s', async (_, eventId, hasList, hasPage) => {
  const meetups = ['First', 'Second', 'Third', 'Fourth'].map((name, hours) => ({ name, hours }))
  const search = `?action=showMyMeetups&actionData=${encodeActionData({ eventId })}`
  open([...meetups, { name: 'Another game', hours: 0, game: 'GRIMH' }], search)
  await (hasList ? findAll() : findRow())
  if (hasPage) await screen.findByRole('dialog')
  else expect(screen.queryByRole('dialog')).toBeNull()
  expect(document.querySelectorAll('[data-test-id=EventListSlideContainer]')).toHaveLength(hasList ? 1 : 0)
})

it('an address waits for a meetup that the list does not have yet', async () => {
  const search = `?action=showMyMeetups&actionData=${encodeActionData({ eventId: 'Just joined' })}`
  const { backend } = open(
    [
      { name: 'Another game', hours: 0, game: 'GRIMH' },
      { name: 'Just joined', hours: 0, answers: new Map() },
    ],
    search,
  )
  const refresh = await screen.findByText('Refresh')
  expect(screen.queryByRole('dialog')).toBeNull()
  backend.data.meetups.known.get('Just joined')!.answers.set('ada', 'ACCEPTED')
  act(() => refresh.click())
  await screen.findByRole('dialog')
})

it('loads the guests of meetups in view, hides what has been deleted, and marks meetups as seen when they unmount', async () => {
  const { backend, unmount } = open(['Seen', 'Broken', 'Unseen'].map((name, hours) => ({ name, hours })))
  const row = await findRow()
  const getCard = (name: string) => row.querySelector<HTMLElement>(`[data-test-name="${name}"]`)!
  const getRow = (name: string) => getCard(name).closest('li')!
  await bringIntoView(getRow('Seen'))
  await waitFor(() => expect(getCard('Seen').textContent).toContain('1 Going'))
  vi.spyOn(console, 'error').mockReturnValue()
  backend.control.answer('EventCardLazyLoader_Query', { errors: [{ message: 'row not found' }] })
  await bringIntoView(getRow('Broken'))
  await waitFor(() => expect(getNames(row)).toEqual(['Seen', 'Unseen']))
  expect(within(getCard('Unseen')).queryByText('1 Going')).toBeNull()
  expect(backend.control.getReceived('MarkMeetupsSeenMutation')).toEqual([])

  unmount()
  await waitFor(() => expect(backend.control.getReceived('MarkMeetupsSeenMutation')).toHaveLength(1))
  const { known } = backend.data.meetups
  expect([...known.values()].filter(({ seenBy }) => seenBy.has('ada')).map(({ id }) => id)).toEqual([
    'Seen',
    'Broken',
  ])
})

it.each([
  ['without a network', goOffline],
  [
    'while the backend stumbles',
    ({ control }: Backend) => {
      control.answer('EventCardLazyLoader_Query', { errors: [{ message: 'pq: deadlock detected' }] })
      return () => window.dispatchEvent(new Event('online'))
    },
  ],
])('keeps a card whose guests can’t load %s, and loads them afterwards', async (_, cutOff) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend } = open([{ name: 'Soon', hours: 0 }])
  const row = await findRow()
  const goOnline = cutOff(backend)
  const card = row.querySelector<HTMLElement>('[data-test-name="Soon"]')!
  await bringIntoView(card.closest('li')!)
  await waitFor(() => expect(console.error).toHaveBeenCalled())
  expect(getNames(row)).toEqual(['Soon'])
  goOnline()
  await waitFor(() => expect(card.textContent).toContain('1 Going'))
})
