import { act, render, screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { lazyPart } from '@/core/loading/lazyPart'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { type Router, useRouter } from '@/core/navigation/useRouter'
import { pageSlide } from './PageSlide'
import { PageSlides } from './PageSlides'
import { type UINavContextValue, useUINav } from './UINavContext'

let nav: UINavContextValue
const Text = ({ children }: { children: string }) => (
  <p>{`${children}${useQuillmarPage().isInteractive ? ', in front' : ''}`}</p>
)
function List() {
  nav = useUINav()
  return <Text>List</Text>
}

const SLIDES = [
  pageSlide({
    id: 'channel',
    path: '/:clubId/:channelId',
    Content: lazyPart(async () => ({
      default: ({ clubId, channelId }: { clubId: string; channelId: string }) => (
        <Text>{`${channelId} of ${clubId}`}</Text>
      ),
    })),
  }),
  pageSlide({
    id: 'feed',
    path: '/:clubId/feed',
    Content: lazyPart(async () => ({
      default: ({ clubId }: { clubId: string }) => <Text>{`Meetups of ${clubId}`}</Text>,
    })),
  }),
  pageSlide({
    id: 'friends',
    title: 'NOTIFICATIONS',
    Content: lazyPart(async () => ({ default: () => <Text>Friends</Text> })),
  }),
  pageSlide({
    id: 'draft',
    preparedBy: 'channel',
    Content: lazyPart(async () => ({ default: () => <input aria-label="Draft" /> })),
  }),
]

let router: Router
function Tabs() {
  router = useRouter()
  return (
    <RouteMatchedPage paths={['/clubs/*']}>
      <PageSlides root="/clubs" slides={SLIDES} hardwareBackPriority={10}>
        <List />
      </PageSlides>
    </RouteMatchedPage>
  )
}

const start = (...addresses: string[]) =>
  render(
    <MemoryRouter initialEntries={addresses}>
      <Tabs />
    </MemoryRouter>,
  )
const go = (address: string, state?: unknown) => act(async () => router.navigate(address, { state }))
const pressBack = () => act(async () => void simulateIonBackEvent())
const getPages = () => screen.queryAllByText(/List|of|Friends/).map((page) => page.textContent)
const expectPages = (...texts: string[]) =>
  waitFor(() => expect(getPages().toSorted()).toEqual(texts.toSorted()))

it('opens a page for each address over the others, and goes back through them', async () => {
  start('/clubs')
  await expectPages('List, in front')
  await go('/clubs/ants/news', GO_BACK_ON_CLOSE)
  await expectPages('news of ants, in front', 'List')
  await go('/clubs/bees/raids', GO_BACK_ON_CLOSE)
  await expectPages('news of ants', 'raids of bees, in front', 'List')

  await pressBack()
  await expectPages('news of ants, in front', 'List')
  expect(router.location.pathname).toBe('/clubs/ants/news')
  await act(async () => router.navigate(-1))
  await expectPages('List, in front')
})

it.each([
  ['goes back to where people were before they returned to a page that was still open', 3, '/map'],
  ['leads to the list if a frame on the page has had a history of its own', 4, '/clubs'],
])('%s', async (_, lengthAfterLeaving, address) => {
  const setHistoryLength = (length: number) =>
    vi.spyOn(window.history, 'length', 'get').mockReturnValue(length)
  start('/clubs')
  setHistoryLength(2)
  await go('/clubs/ants/news', GO_BACK_ON_CLOSE)
  await expectPages('news of ants, in front', 'List')
  setHistoryLength(lengthAfterLeaving)
  await go('/map')
  setHistoryLength(lengthAfterLeaving + 1)
  await go('/clubs/ants/news', GO_BACK_ON_CLOSE)
  await expectPages('news of ants, in front', 'List')
  await pressBack()
  await waitFor(() => expect(router.location.pathname).toBe(address))
})

it('reads an address as the router does', async () => {
  start('/clubs/big%20ants/feed')
  await expectPages('Meetups of big ants, in front', 'List')
})

it('leads to the list when a page that was opened by its address is closed', async () => {
  start('/map', '/clubs/ants/news')
  await expectPages('news of ants, in front', 'List')
  await pressBack()
  await expectPages('List, in front')
  expect(router.location.pathname).toBe('/clubs')
})

it('leads to the list from the first page of all, even if a notification has led there again', async () => {
  vi.spyOn(window.history, 'state', 'get').mockReturnValue({ idx: 0 })
  start('/clubs/ants/news')
  await expectPages('news of ants, in front', 'List')
  await go('/clubs/ants/news', GO_BACK_ON_CLOSE)
  await pressBack()
  await expectPages('List, in front')
  expect(router.location.pathname).toBe('/clubs')
})

it('opens pages without an address, which close with the page below them', async () => {
  start('/clubs')
  await expectPages('List, in front')
  act(() => nav.showSlide('friends'))
  await expectPages('Friends, in front', 'List')
  await go('/clubs/ants/news')
  await expectPages('Friends', 'news of ants, in front', 'List')
  await go('/clubs')
  await expectPages('Friends, in front', 'List')
  // As a notification does, whose page must not stay covered.
  await go('/clubs', GO_BACK_ON_CLOSE)
  await expectPages('List, in front')
  act(() => nav.showSlide('friends'))
  await go('/map')
  await act(async () => router.navigate(-1))
  await expectPages('Friends, in front', 'List')
  await pressBack()
  await expectPages('List, in front')

  await go('/clubs/ants/news')
  act(() => nav.showSlide('friends'))
  await expectPages('news of ants', 'Friends, in front', 'List')
  await go('/clubs')
  await expectPages('List, in front')
})

it('keeps what was typed in a page for as long as the page that leads there is open', async () => {
  start('/clubs', '/clubs/ants/news')
  const draft = await screen.findByLabelText<HTMLInputElement>('Draft')
  for (const text of ['', 'Hello']) {
    act(() => nav.showSlide('draft'))
    expect(draft.value).toBe(text)
    draft.value = 'Hello'
    await pressBack()
    await expectPages('news of ants, in front', 'List')
  }
  await pressBack()
  await waitFor(() => expect(draft.isConnected).toBe(false))
})
