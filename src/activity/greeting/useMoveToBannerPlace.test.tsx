import { act, render } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { UserInteractionContext } from '@/accounts/interactions/UserInteractionContext'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import { type Router, useRouter } from '@/core/navigation/useRouter'
import { useMoveToBannerPlace } from './useMoveToBannerPlace'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const createChannel = (id: string, latitude: number) => ({
  id,
  welcomeBanner: { location: { latitude, longitude: 2 } },
})
const HOME = createChannel('home', 1)
const FOREST = createChannel('forest', 51)
const NEW = createChannel('new', 52)
const NOWHERE = { id: 'nowhere', welcomeBanner: null }

const MAP = '/activity-center/home/map'

let router: Router
let announceLinkTo: (channelId: string) => void
const Address = () => {
  router = useRouter()
  return null
}
const Page = ({ channel }: { channel: typeof HOME | typeof NOWHERE }) => {
  announceLinkTo = useMoveToBannerPlace(channel)
  return null
}

/** Returns a function that switches to another channel. */
function open(path = MAP) {
  const interaction = {
    interactionHistory: {},
    hasSeen: (key: string) => key !== 'welcomeBannerAcknowledged:new',
    markInteraction: async () => {},
  }
  const draw = (channel: typeof HOME | typeof NOWHERE) => (
    <MemoryRouter initialEntries={[path]}>
      <Address />
      <UserInteractionContext value={interaction}>
        <RouteMatchedPage paths={Object.values(ActivityCenterRoutes)}>
          <Page channel={channel} />
        </RouteMatchedPage>
      </UserInteractionContext>
    </MemoryRouter>
  )
  const { rerender } = render(draw(HOME))
  return (channel: typeof HOME | typeof NOWHERE) => rerender(draw(channel))
}
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

it('moves the map to the banner’s place when somebody returns to a channel, but not at the start', async () => {
  const switchTo = open()
  await wait(1000)
  expect(router.location.pathname).toBe(MAP)
  switchTo(FOREST)
  await wait(499)
  expect(router.location.pathname).toBe(MAP)
  await wait(1)
  expect(router.location).toMatchObject({
    pathname: '/map',
    search: '?lat=51&lng=2&action=routeToMapLocation',
  })
})

it.each([
  ['switches to yet another channel', (switchTo: ReturnType<typeof open>) => switchTo(NOWHERE), MAP],
  ['switches to a channel with a new banner', (switchTo: ReturnType<typeof open>) => switchTo(NEW), MAP],
  ['leaves the page', () => act(() => router.navigate('/clubs')), '/clubs'],
  ['goes to the list', () => act(() => router.navigate('/activity-center')), '/activity-center'],
])('forgets the place when the person %s', async (_, goOn, path) => {
  const switchTo = open()
  switchTo(FOREST)
  await wait(400)
  goOn(switchTo)
  await wait(1000)
  expect(router.location.pathname).toBe(path)
})

it('leaves the map where a link has led, but only for that switch', async () => {
  const switchTo = open()
  announceLinkTo('forest')
  switchTo(FOREST)
  await wait(1000)
  expect(router.location.pathname).toBe(MAP)
  // This link leads to the channel that is open already.
  announceLinkTo('forest')
  switchTo(NOWHERE)
  switchTo(FOREST)
  await wait(1000)
  expect(router.location.pathname).toBe('/map')
})
