import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useRelayEnvironment } from 'react-relay'
import { MemoryRouter } from 'react-router'
import type { Environment } from 'relay-runtime'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { getMapObjectPath } from '@/core/navigation/routes/mapObjectPaths'
import { removeMapObjectPost } from '@/posts/delete/removeMapObjectPost'
import { type ReportedEntities, ReportedEntityContext } from '@/support/reported/ReportedEntityContext'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { putPostOnMap } from '../../../../backend/posts/putPostOnMap'
import { installSimulatedGame } from '../../../../backend/simulated/game/installSimulatedGame'
import { Address, getAddress } from '../../../../testing/Address'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateViewport } from '../../../../testing/simulateViewport'
import { startBackend } from '../../../../testing/startBackend'
import type { ChatMessage } from '../../core/message/ChatMessage'
import { createMarkdownMessage } from '../../core/message/chatMessageBuilders'
import { MessageListItemMapObjectShare } from './MessageListItemMapObjectShare'

const bringIntoView = simulateViewport()
afterEach(() => {
  vi.useRealTimers()
  window.simulatedGame?.remove()
})

const share = (mapObjectSnapshot: unknown): ChatMessage => ({
  ...createMarkdownMessage('', { id: 'kim', username: 'Kim' }, {}),
  messageType: 'map-object-share',
  metadata: { mapObjectSnapshot },
})

let environment: Environment
const Store = () => {
  environment = useRelayEnvironment()
  return null
}

const open = (snapshot: unknown, backend = startBackend()) =>
  renderWithBackend(
    <MemoryRouter>
      <MessageListItemMapObjectShare message={share(snapshot)} isFirst={false} />
      <Address />
      <Store />
    </MemoryRouter>,
    backend,
  )

const at = (hour: number, minute = 0) => new Date(2030, 0, 1, hour, minute).toISOString()
const PLACE = { name: 'Old Mill', location: { latitude: 51.5, longitude: -0.25 } }
// A backend may also write times in milliseconds.
const raid = {
  startTime: at(10),
  hatchTime: at(11),
  endTime: Date.parse(at(12)),
  rating: 5,
  bossName: 'Umbrix',
}
const gym = { id: 'g', mapObjectType: 'MRL_GYM', mrlGym: { ...PLACE, raid } }
const spot = (maxBattle?: object) => ({
  id: 's',
  mapObjectType: 'MRL_POWERSPOT',
  mrlPowerspot: {
    ...PLACE,
    activeTime: at(0),
    inactiveTime: new Date(2030, 0, 4, 18).toISOString(),
    maxBattle,
  },
})

it.each([
  ['a gym without a raid', { ...gym, mrlGym: { ...PLACE, raid: null } }, 'Gym at Old Mill', /gym/],
  ['a power spot', spot(), 'Power spot at Old Mill', /orm/],
  [
    'a battle that ends with its power spot',
    spot({ rating: 'PLINTH_BATTLE_LEVEL_3', bossName: 'Fennoc' }),
    'Oremund battle: Fennoc, Jan 1 – Jan 4, until 6:00 PM',
    /orm/,
  ],
  [
    'a gigantic battle',
    spot({ rating: 'PLINTH_DOUGH_BATTLE_LEVEL_1', bossName: 'Fennoc', closedTime: at(20) }),
    'Threnval battle: Fennoc, Jan 1 – Jan 4, until 8:00 PM',
    /thv/,
  ],
  ['a route', { id: 'r', mapObjectType: 'MRL_ROUTE', mrlRoute: PLACE }, 'Route at Old Mill', /gym/],
  [
    'a playground',
    { id: 'p', mapObjectType: 'MRL_NIMBRA_SOCIAL', mrlNimbraSocial: PLACE },
    'Playground at Old Mill',
    /playground/,
  ],
])('shows %s, which leads to the map', async (_, snapshot, title, picture) => {
  const { user, container } = open(snapshot)
  await user.click(await screen.findByRole('button', { name: title }))
  expect(container.querySelector('img')!.src).toMatch(picture)
  expect(getAddress()).toBe(getMapObjectPath('51.5', '-0.25', snapshot.id, 'MRL'))
})

it('lets the raid of a shared gym go on', async () => {
  vi.useFakeTimers({ now: new Date(at(9, 59)), shouldAdvanceTime: true })
  open(gym)
  await screen.findByText('Gym at Old Mill')
  for (const [hour, text] of [
    [10, 'Tier 5 raid starts at 11:00 AM'],
    [11, 'Tier 5 Umbrix raid until 12:00 PM'],
    [12, 'Gym at Old Mill'],
  ] as const) {
    vi.setSystemTime(at(hour, 1))
    act(() => vi.advanceTimersByTime(60_000))
    expect(screen.getByRole('button').textContent).toBe(text)
  }
})

const UNREADABLE = 'Sorry, this message could not be shown'
it.each([
  ['no snapshot', undefined, UNREADABLE],
  ['a text for a snapshot', 'a gym', UNREADABLE],
  ['an unknown kind', { id: 'm', mapObjectType: 'constructor' }, UNREADABLE],
  ['a gym without data', { id: 7, mapObjectType: 'MRL_GYM', mrlGym: 'Old Mill' }, 'Something on the map'],
])('%s leads nowhere', async (_, snapshot, text) => {
  open(snapshot)
  await screen.findByText(text)
  expect(screen.queryByRole('button')).toBeNull()
})

const POST = 'post-12796-8512-0'
const post = { id: POST, mapObjectType: 'POST' }

it('shows a post as it is now, once it is in view, until it is deleted', async () => {
  const { backend, user } = open(post)
  expect(backend.control.getReceived('PostMessageListItem_Query')).toEqual([])
  await bringIntoView()
  await user.click(await screen.findByRole('button', { name: /Greta Novak Does anybody know/ }))
  expect(getAddress()).toContain(`mapObjId=${POST}`)
  act(() => removeMapObjectPost(environment, POST))
  expect(screen.getByText('Sorry, this post is no longer available')).toBeTruthy()
})

describe('a post by somebody whom the person has blocked', () => {
  const isGreta = (id: string) => id === 'greta'
  const openFrom = (id: string) =>
    renderWithBackend(
      <MemoryRouter>
        <BlockedUserContext value={{ isUserBlocked: isGreta, hasUserBlockedMe: () => false }}>
          <AnalyticsContext value={{ trackClientAction: async () => {} } as never}>
            <MessageListItemMapObjectShare
              message={{ ...share(post), sender: { id, name: id } }}
              isFirst={false}
            />
          </AnalyticsContext>
        </BlockedUserContext>
      </MemoryRouter>,
    )
  const findReveal = () => screen.findByRole('button', { name: 'Show message' })

  it('is hidden until they ask for it', async () => {
    const { user } = openFrom('kim')
    await bringIntoView()
    const reveal = await findReveal()
    expect(screen.queryByText(/Greta Novak/)).toBeNull()
    await user.click(reveal)
    expect(screen.getByRole('button', { name: /Greta Novak/ })).toBeTruthy()
  })

  it('shows once they have asked for a message from its author', async () => {
    const { user } = openFrom('greta')
    await user.click(await findReveal())
    await bringIntoView()
    await screen.findByRole('button', { name: /Greta Novak/ })
  })
})

it('does not show a post to somebody whom its author has blocked', async () => {
  renderWithBackend(
    <MemoryRouter>
      <BlockedUserContext value={{ isUserBlocked: () => false, hasUserBlockedMe: (id) => id === 'greta' }}>
        <MessageListItemMapObjectShare message={share(post)} isFirst={false} />
      </BlockedUserContext>
    </MemoryRouter>,
  )
  await bringIntoView()
  await screen.findByText('Sorry, this post is no longer available')
})

it('warns about a post that the person has reported', () => {
  const reported: ReportedEntities = {
    addReportedEntity: () => {},
    removeReportedEntity: () => {},
    isEntityReported: (kind, id) => kind === 'post' && id === POST,
  }
  renderWithBackend(
    <ReportedEntityContext value={reported}>
      <MessageListItemMapObjectShare message={share(post)} isFirst={false} />
      <MessageListItemMapObjectShare message={share({ ...post, id: 'another' })} isFirst={false} />
    </ReportedEntityContext>,
  )
  expect(screen.getAllByText('This message may violate our guidelines')).toHaveLength(1)
})

it.each([
  ['has been deleted', post, 'Sorry, this post is no longer available'],
  ['never existed', { mapObjectType: 'POST' }, 'Sorry, this post is no longer available'],
  ['is for friends', { ...post, id: 'post-12794-8512-1' }, "Sorry, this post isn't shared with everyone"],
  ['is under review', { ...post, id: 'ducks' }, "Sorry, this post isn't shared with everyone"],
  ['is a place that is gone', { id: 'x', mapObjectType: 'GENERIC' }, 'Sorry, this is no longer available'],
])('says so when what was shared %s', async (_, snapshot, text) => {
  const backend = startBackend()
  backend.data.posts.deleted.add(`${POST}-post`)
  const content = { photoIds: [], body: 'Ducks!', authorId: 'ada' }
  putPostOnMap(backend.data, 'ducks', { lat: 51.5, lng: -0.1 }, content).isHidden = true
  open(snapshot, backend)
  await bringIntoView()
  await screen.findByText(text)
  expect(screen.queryByRole('button')).toBeNull()
})

it('shows any other place with the text of the people who put it there', async () => {
  const { user } = open({ id: 'generic-12796-8513-0', mapObjectType: 'GENERIC' })
  await bringIntoView()
  await user.click(
    await screen.findByRole('button', {
      name: 'Information at The Whispering Fountain Come and ask us anything. We are here all weekend, and we have stickers.',
    }),
  )
  expect(getAddress()).toContain('mapObjId=generic-12796-8513-0')
})

it('in Grimhollow, a gym shows only its name, and other things only their place', async () => {
  vi.resetModules()
  installSimulatedGame(window, 'GRIMH')
  const [{ MessageListItemMapObjectShare }, { BrowserRouter }] = await Promise.all([
    import('./MessageListItemMapObjectShare'),
    import('react-router'),
  ])
  render(
    <BrowserRouter>
      {[gym, spot()].map((snapshot) => (
        <MessageListItemMapObjectShare key={snapshot.id} message={share(snapshot)} isFirst={false} />
      ))}
    </BrowserRouter>,
  )
  await waitFor(() => expect(screen.getAllByRole('button')).toHaveLength(2))
  expect(screen.getAllByRole('button').map(({ textContent }) => textContent)).toEqual(['Old Mill', ''])
  fireEvent.click(screen.getAllByRole('button')[1]!)
  expect(window.location.search).toMatch(/lat=51.5&lng=/)
})
