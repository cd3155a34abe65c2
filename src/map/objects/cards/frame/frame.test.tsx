import { act, screen, waitFor, within } from '@testing-library/react'
import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { commitLocalUpdate, type Environment } from 'relay-runtime'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { EventEmitter } from '@/core/events/EventEmitter'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { MapPageContext } from '../../../MapPageContext'
import '../../../page/root/SelectedCard'
import { ReportedEntityContext } from '@/support/reported/ReportedEntityContext'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { findObjectsWithin } from '../../../../../backend/map/objects/findObjects'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { startBackend } from '../../../../../testing/startBackend'
import { SelectedMapObject } from '../../../page/root/SelectedMapObject'
import { PostPreviewCard } from './lazyCards'

const TOWN = { sw: { lat: 51.45, lng: -0.05 }, ne: { lat: 51.5, lng: 0.05 } }
const QUERY = 'MapObjectPreviewCardQR_Query'

// The test DOM has no layout, but the carousel needs sizes.
beforeEach(() => {
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(300)
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(300)
})
beforeAll(() => PostPreviewCard.preload())

let environment: Environment
let select: (id: string, groupedIds?: readonly string[]) => void
const trackClientAction = vi.fn(async () => {})
const mapEvents = new EventEmitter()

interface Props {
  reportedId?: string
  blockedAuthorId?: string
  /** The id of an object whose card throws an error while rendering. */
  brokenId?: string
}

const Page = ({ reportedId, blockedAuthorId, brokenId }: Props) => {
  environment = useRelayEnvironment()
  const [selection, setSelection] = useState<{ id: string | null; ids: readonly string[] }>({
    id: null,
    ids: [],
  })
  select = (id, ids = []) => setSelection({ id, ids })
  const page = {
    mapEvents,
    selectedMapObjectId: selection.id,
    groupedMapObjectIds: selection.ids,
    cardRef: { current: null },
    selectMapObject: select,
    resetMapSelection: () => setSelection({ id: null, ids: [] }),
  }
  const isEntityReported = (_kind: string, id: string) => {
    if (id === brokenId) throw new Error('Broken')
    return id === reportedId
  }
  const isUserBlocked = (id: string) => id === blockedAuthorId
  return (
    <AnalyticsContext value={{ trackClientAction } as never}>
      <ReportedEntityContext value={{ isEntityReported } as never}>
        <BlockedUserContext value={{ isUserBlocked, hasUserBlockedMe: () => false }}>
          <MapPageContext value={page as never}>
            <QuillmarPageProvider isActivePage pageId="page">
              <SelectedMapObject />
            </QuillmarPageProvider>
            <output>{selection.id}</output>
          </MapPageContext>
        </BlockedUserContext>
      </ReportedEntityContext>
    </AnalyticsContext>
  )
}

function open(kind: string) {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  const ids = findObjectsWithin(backend.data.mapObjects, TOWN, [kind], true).map(({ id }) => id)
  const page = renderWithBackend(<Page />, backend)
  const countQuestions = () => backend.control.getReceived(QUERY).length
  return { ...page, ids, countQuestions, getSelected: () => screen.getByRole('status').textContent }
}

const nameRoute = (id: string, name: string, { control }: ReturnType<typeof startBackend>) =>
  control.changeMapObject(id, { mrlRoute: { name } })

const findCard = async (text: string) =>
  within(await screen.findByRole('region', { name: 'Selected' })).findByText(text)

it('shows the cards of three routes from one stop in a carousel, and loads each when it is reached', async () => {
  const { backend, ids, countQuestions, getSelected, container } = open('MRL_ROUTE')
  const [first, second, third] = ids as [string, string, string]
  for (const [index, id] of ids.entries()) nameRoute(id, `Route ${index + 1}`, backend)
  act(() => select(first, [first, second, third]))
  await findCard('Route 1')
  await waitFor(() => expect(container.querySelector('.swiper-initialized')).toBeTruthy())
  expect(countQuestions()).toBe(1)

  const swipeTo = (card: number) =>
    act(() => screen.getByRole('article', { name: `Card ${card} of 3` }).focus())
  swipeTo(2)
  expect(getSelected()).toBe(second)
  await findCard('Route 2')
  expect(trackClientAction).toHaveBeenLastCalledWith('MapObjectSwipe', {
    dropId: second,
    mapObjectsCountNum: 3,
    swipeCountNum: 1,
  })

  // The card shows its cached data at once, and then the new name.
  nameRoute(first, 'New name', backend)
  swipeTo(1)
  expect(within(screen.getByRole('region', { name: 'Selected' })).getByText('Route 1')).toBeTruthy()
  await findCard('New name')
  expect(countQuestions()).toBe(3)

  // Somebody taps another one on the map.
  act(() => select(third, [first, second, third]))
  await findCard('Route 3')
  expect(countQuestions()).toBe(4)
  act(() => select(ids[3]!))
  await findCard('Route 4')
  expect(screen.queryByRole('article')).toBeNull()
})

it('says so when a link leads to something that is gone', async () => {
  const { user, getSelected } = open('POST')
  act(() => select('washed-away'))
  await findCard('Sorry, this is no longer available')
  await user.click(screen.getByRole('button', { name: 'Close' }))
  expect(getSelected()).toBe('')
})

it.each(['loaded', 'drawn'])(
  'says sorry for a card that can’t be %s, until something else is selected',
  async (way) => {
    const { backend, ids, rerender } = open('POST')
    const [broken, sound] = ids as [string, string]
    const SORRY = 'Sorry, something went wrong. Please try again.'
    if (way === 'loaded') backend.control.answer(QUERY, { status: 500 })
    else rerender(<Page brokenId={broken} />)
    act(() => select(broken))
    await findCard(SORRY)
    act(() => select(sound))
    await screen.findByRole('article')
    expect(screen.queryByText(SORRY)).toBeNull()
    rerender(<Page />)
    act(() => select(broken))
    await screen.findByRole('article')
  },
)

it.each<[string, (id: string) => Props | undefined]>([
  ['was deleted', () => undefined],
  ['was reported', (reportedId) => ({ reportedId })],
  ['is by somebody blocked', () => ({ blockedAuthorId: 'farid' })],
])('a post that %s takes its card and the selection with it', async (_, hide) => {
  const { backend, ids, getSelected, rerender } = open('POST')
  const [gone, other] = ids as [string, string]
  backend.control.changeMapObject(gone, { post: { authorId: 'farid' } })
  backend.control.changeMapObject(other, { post: { authorId: 'greta' } })
  act(() => select(gone))
  await screen.findByRole('article')
  const hiding = hide(gone)
  if (hiding) rerender(<Page {...hiding} />)
  else act(() => commitLocalUpdate(environment, (store) => void store.get(gone)!.setValue(null, 'post')))
  await waitFor(() => expect(getSelected()).toBe(''))
  act(() => select(other))
  await screen.findByRole('article')
  expect(getSelected()).toBe(other)
})

it('closes when the phone’s back button is pressed', async () => {
  const { ids, getSelected } = open('POST')
  act(() => select(ids[0]!))
  await screen.findByRole('article')
  act(() => void simulateIonBackEvent())
  expect(getSelected()).toBe('')
  expect(screen.queryByRole('article')).toBeNull()
})

it('tells somebody that their post is hidden from others', async () => {
  const { backend, ids } = open('POST')
  backend.control.changeMapObject(ids[0]!, { isHidden: true, post: { authorId: 'ada' } })
  act(() => select(ids[0]!))
  await findCard('Only you can see this')
})
