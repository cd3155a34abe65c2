import { act, screen, waitFor, within } from '@testing-library/react'
import { type PropsWithChildren, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { commitLocalUpdate } from 'relay-runtime'
import { beforeEach, expect, it, vi } from 'vitest'
import { type ActivityV2, useActivityV2 } from '@/activity/unseen/ActivityV2Context'
import { ActivityV2Provider } from '@/activity/unseen/ActivityV2Provider'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../testing/startBackend'
import { ClubsPageStore } from '../current/ClubsPageStore'
import { removeFromMyClubs } from '../current/removeFromMyClubs'
import { UnreadMeetupStore } from '../feed/UnreadMeetupStore'
import { JoinClubMutation } from '../membership/JoinClubMutation'
import { ClubsPage } from './ClubsPage'
import './ClubsPageView'
import './wheel/OrderedClubList'

/** Everything is in view, and rests there. */
beforeEach(() => {
  class SimulatedObserver {
    constructor(private readonly notify: (notices: object[]) => void) {}
    observe(target: Element) {
      this.notify([{ target, isIntersecting: true, boundingClientRect: target.getBoundingClientRect() }])
    }
    unobserve() {}
    disconnect() {}
  }
  vi.stubGlobal('IntersectionObserver', SimulatedObserver)
})

let activity: ActivityV2
let removeClub: (clubId: string) => void
let joinClub: (clubId: string) => Promise<void>
let showPage: (isShown: boolean) => void
const Reader = () => {
  const environment = useRelayEnvironment()
  // Before it shows a page, the app has asked who is signed in.
  useState(() =>
    commitLocalUpdate(environment, (store) => {
      store.getRoot().setLinkedRecord(store.create('ada', 'User'), 'me')
    }),
  )
  activity = useActivityV2()
  removeClub = (clubId) => act(() => removeFromMyClubs(environment, clubId))
  joinClub = (clubId) => act(() => JoinClubMutation.commit(environment, { clubId }))
  return null
}

function Page({ children }: PropsWithChildren) {
  const [isShown, setIsShown] = useState(true)
  showPage = (isShown) => act(() => setIsShown(isShown))
  return (
    <QuillmarPageProvider isActivePage={isShown} pageId="clubs">
      {children}
    </QuillmarPageProvider>
  )
}

function open({ isOrdered = false, backend = startBackend() } = {}) {
  return renderWithBackend(
    <MemoryRouter initialEntries={['/clubs']}>
      <FeatureFlagContext value={{ hasFeatureFlag: () => isOrdered }}>
        <ActivityV2Provider userId="ada">
          <Reader />
          <Page>
            <ClubsPage isSuperAdmin={false} />
          </Page>
        </ActivityV2Provider>
      </FeatureFlagContext>
    </MemoryRouter>,
    backend,
  )
}

const findClub = (name: string) => screen.findByRole('button', { name })
const expectDot = (name: string, isShown: boolean) =>
  waitFor(async () =>
    expect(within(await findClub(name)).queryAllByRole('img', { name: 'Unread' })).toHaveLength(
      Number(isShown),
    ),
  )

it.each([false, true])(
  'marks a group with something new until that is seen, and removes one that is lost (ordered: %s)',
  async (isOrdered) => {
    const { backend } = open({ isOrdered })
    const { id } = backend.data.clubs.find(({ id }) => id === 'museum-mile')!.channels[0]!
    await expectDot('Museum Mile', false)
    act(() => activity.updateEntityNewestEvent(id, Date.now() + 1000))
    await expectDot('Museum Mile', true)
    act(() => activity.updateEntityLastSeen(id, Date.now() + 2000))
    await expectDot('Museum Mile', false)

    removeClub('museum-mile')
    await waitFor(() => expect(screen.queryByRole('button', { name: 'Museum Mile' })).toBeNull())
    await findClub('Night Owls')
  },
)

it('no longer marks a group for a channel that was deleted unread, once somebody has looked there', async () => {
  const { backend, user } = open({ isOrdered: true })
  const channelId = 'market-marathon-raids'
  await findClub('Market Marathon')
  act(() => activity.updateEntityNewestEvent(channelId, Date.now() + 1000))
  await expectDot('Market Marathon', true)
  await sendMutation(backend, 'ada', 'deleteChannel', { channelId })
  await user.click(await findClub('Market Marathon'))
  await screen.findByRole('button', { name: 'Create Text Channel' })
  await user.click(await findClub('Museum Mile'))
  await expectDot('Market Marathon', false)
})

it('shows all groups even if there are very many, including a new one, and again after a return', async () => {
  const backend = startBackend()
  signIn(backend, 'wanda')
  open({ backend })
  await findClub('Rooftop Sketchers')
  await joinClub('solo-stroller')
  await findClub('Solo Stroller')
  const getAsked = () => backend.control.getReceived('Clubs_page_Query')
  const { length } = getAsked()
  showPage(false)
  showPage(true)
  await waitFor(() => expect(getAsked()).toHaveLength(length + 1))
  expect(getAsked().at(-1)!.variables.numberOfClubsToFetchInitially).toBeGreaterThan(60)
  expect(document.querySelectorAll('[data-club-id]')).toHaveLength(61)
})

it('shows a new group even if the response to joining it was lost', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend } = open()
  await findClub('Night Owls')
  backend.control.answer('JoinClubMutation', { status: 504, isDone: true })
  await joinClub('lantern-society')
  await findClub('Lantern Society')
})

it('requests the last open group along with the list of groups, and only once', async () => {
  ClubsPageStore.setCurrentClubId('ada', 'night-owls')
  const backend = startBackend()
  const answerList = backend.control.hold('Clubs_page_Query')
  open({ backend })
  const getAsked = () => backend.control.getReceived('ClubQR_Query').map(({ variables }) => variables.clubId)
  await waitFor(() => expect(getAsked()).toEqual(['night-owls']))
  answerList()
  await screen.findByText('General')
  expect(getAsked()).toEqual(['night-owls'])
})

it('opens the form for a new group once, however hastily somebody taps', async () => {
  const { user } = open()
  await user.dblClick(await findClub('Create Group'))
  expect(await screen.findAllByRole('textbox', { name: 'GROUP NAME' })).toHaveLength(1)
})

it('removes the dot for new meetups once they are opened', async () => {
  open()
  await expectDot('Harbour Hunters', true)
  act(() => {
    UnreadMeetupStore.setTimestampMs('harbour-hunters', new Date(Date.now() + 1000).toISOString())
  })
  await expectDot('Harbour Hunters', false)
})

it('opens a group in the ordered wheel even if its data failed to load', async () => {
  const backend = startBackend()
  vi.spyOn(console, 'error').mockReturnValue()
  backend.control.answer('ReorderableClubRenderer_Query', { status: 500, times: 99 })
  const { user } = open({ isOrdered: true, backend })
  const club = await findClub('Night Owls')
  // What the click opens may have to load first, and React only waits for that inside `act`.
  await act(() => user.click(club))
  expect(await screen.findAllByText('Night Owls')).not.toEqual([])
})
