import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import { ConnectionHandler, commitLocalUpdate } from 'relay-runtime'
import { expect, it, vi } from 'vitest'
import type { PagedListTest_channel$key } from '@/__generated__/PagedListTest_channel.graphql'
import type { PagedListTest_Query } from '@/__generated__/PagedListTest_Query.graphql'
import type { PagedListTestPicker_Query } from '@/__generated__/PagedListTestPicker_Query.graphql'
import { prependNode } from '@/core/graphql/connectionNodes'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { delay } from '@/core/time/timeout'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { PagedList } from './PagedList'

const draw = vi.fn()

interface ChannelProps {
  channel: PagedListTest_channel$key
  /** Rows may be given the list's own functions. */
  getView: () => HTMLElement | null
}

function Channel({ channel }: ChannelProps) {
  const { name } = useFragmentData(
    graphql`
      fragment PagedListTest_channel on Channel {
        name
      }
    `,
    channel,
  )
  draw(name)
  if (name.startsWith('Cr')) throw new Error(name)
  return <li>{name.toUpperCase()}</li>
}

/** Shows the same list on another screen. */
const Picker = () => (
  <QueryView<PagedListTestPicker_Query>
    query={graphql`
      query PagedListTestPicker_Query($first: Int!, $after: String) {
        me {
          dmChannelsConnection(first: $first, after: $after) @connection(key: "PagedListTest_dmChannelsConnection") {
            edges {
              node {
                id
                name
              }
            }
          }
        }
      }
    `}
    variables={{ first: 2 }}
  >
    {({ me }) => <output>{me?.dmChannelsConnection?.edges.map(({ node }) => node.name).join(' ')}</output>}
  </QueryView>
)

function Channels() {
  const [isPicking, setIsPicking] = useState(false)
  const environment = useRelayEnvironment()
  /** Adds a row of which another operation has loaded only the id. */
  const link = () => {
    commitLocalUpdate(environment, (store) => void store.create('f', 'Channel').setValue('f', 'id'))
    const list = ConnectionHandler.getConnectionID('ada', 'PagedListTest_dmChannelsConnection')
    prependNode(environment, list, 'f', 'ChannelEdge')
  }
  const rename = (name: string) =>
    commitLocalUpdate(environment, (store) => void store.get('c')!.setValue(name, 'name'))
  return (
    <QueryView<PagedListTest_Query>
      query={graphql`
        query PagedListTest_Query($first: Int!, $after: String) {
          me {
            dmChannelsConnection(first: $first, after: $after) @connection(key: "PagedListTest_dmChannelsConnection") {
              edges {
                node {
                  id
                  ...PagedListTest_channel
                }
              }
            }
          }
        }
      `}
      variables={{ first: 2 }}
    >
      {({ me }) => (
        <PagedList connection={me?.dmChannelsConnection} className="viewport">
          {({ connectionItems, isLoadingMore, renderListViewport, getScrollableContainer, reload }) => (
            <>
              {renderListViewport(
                connectionItems.map((item) => (
                  <Channel key={item.id} channel={item} getView={getScrollableContainer} />
                )),
              )}
              <button type="button" onClick={link}>
                Hear of a channel
              </button>
              <button type="button" onClick={() => rename('Cows')}>
                Rename
              </button>
              <button type="button" onClick={() => rename('Crows')}>
                Spoil
              </button>
              <button type="button" onClick={() => reload({ force: false })}>
                Look again
              </button>
              <button type="button" onClick={() => reload({ keepsPages: true })}>
                Refresh
              </button>
              <button type="button" onClick={() => reload()}>
                Begin anew
              </button>
              <button type="button" onClick={() => setIsPicking(!isPicking)}>
                Pick
              </button>
              {isPicking && <Picker />}
              {isLoadingMore && <progress />}
            </>
          )}
        </PagedList>
      )}
    </QueryView>
  )
}

const shown = () =>
  screen
    .queryAllByRole('listitem')
    .map(({ textContent }) => textContent)
    .join(' ')
const shows = (names: string) => waitFor(() => expect(shown()).toBe(names))

const createChannel = (name: string) => ({
  id: name[0]!.toLowerCase(),
  name,
  photoId: null,
  memberIds: ['ada'],
})

async function openList() {
  const backend = startBackend()
  const { chat } = backend.data
  chat.channels = ['Ants', 'Bees', 'Cats', 'Dogs', 'Eels'].map(createChannel)
  const page = renderWithBackend(<Channels />, backend)
  await shows('ANTS BEES')
  fireEvent.scroll(document.querySelector('.viewport')!)
  await shows('ANTS BEES CATS DOGS')
  return { ...page, chat }
}

it('a list keeps its pages, and a new row appears once its data is complete, without rendering others', async () => {
  const { user, backend, chat } = await openList()
  draw.mockClear()
  const release = backend.control.hold('PagedListTest_Query')
  chat.channels.unshift(createChannel('Foxes'))
  await user.click(screen.getByText('Hear of a channel'))
  expect(shown()).toBe('ANTS BEES CATS DOGS')
  release()
  await shows('FOXES ANTS BEES CATS DOGS')
  expect(draw.mock.calls).toEqual([['Foxes']])
})

it('a list is refreshed in full or from its first page, with new data or a recent answer', async () => {
  const { user, backend, chat } = await openList()
  chat.channels[0]!.name = 'Apes'
  await user.click(screen.getByText('Refresh'))
  await shows('APES BEES CATS DOGS')
  await user.click(screen.getByText('Look again'))
  await shows('APES BEES')
  chat.channels[0]!.name = 'Ants'
  const asked = backend.control.received.length
  await user.click(screen.getByText('Look again'))
  expect(backend.control.received).toHaveLength(asked)
  await user.click(screen.getByText('Begin anew'))
  await shows('ANTS BEES')
})

it('a list keeps its length when another screen shows it as well', async () => {
  const { user, backend } = await openList()
  for (const _ of ['first', 'again']) {
    await user.click(screen.getByText('Pick'))
    expect((await screen.findByRole('status')).textContent).toBe('Ants Bees Cats Dogs')
    expect(shown()).toBe('ANTS BEES CATS DOGS')
    await user.click(screen.getByText('Pick'))
  }
  expect(backend.control.getReceived('PagedListTestPicker_Query')).toHaveLength(1)
})

it('a list too short to scroll loads more by itself, but after a failure only once the network is back', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const clientHeight = vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get')
  const { backend } = await openList()
  const countSent = () => backend.control.getReceived('PagedListTest_Query').length
  clientHeight.mockReturnValue(600)
  backend.control.answer('PagedListTest_Query', { status: 503 })
  act(() => void window.dispatchEvent(new Event('online')))
  await waitFor(() => expect(countSent()).toBe(3))
  await delay(100)
  expect([countSent(), shown()]).toEqual([3, 'ANTS BEES CATS DOGS'])
  expect(screen.queryByRole('progressbar')).toBeNull()
  act(() => void window.dispatchEvent(new Event('online')))
  await shows('ANTS BEES CATS DOGS EELS')
})

it('a page that has to wait for a refresh loads right after it, without scrolling again', async () => {
  const { user, backend } = await openList()
  // By then, the list has checked whether it fills the view.
  await delay(100)
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600)
  const release = backend.control.hold('PagedListTest_Query')
  await user.click(screen.getByText('Refresh'))
  fireEvent.scroll(document.querySelector('.viewport')!)
  await delay(200)
  expect(shown()).toBe('ANTS BEES CATS DOGS')
  expect(screen.queryByRole('progressbar')).not.toBeNull()
  release()
  await shows('ANTS BEES CATS DOGS EELS')
  expect(screen.queryByRole('progressbar')).toBeNull()
})

it('the next page loads even if refreshes keep interrupting it', async () => {
  const { user, backend } = await openList()
  await delay(100)
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600)
  backend.control.answer('PagedListTest_Query', { never: true })
  fireEvent.scroll(document.querySelector('.viewport')!)
  await waitFor(() => expect(backend.control.getReceived('PagedListTest_Query')).toHaveLength(3))
  backend.control.answer('PagedListTest_Query', {})
  backend.control.answer('PagedListTest_Query', { never: true })
  await user.click(screen.getByText('Refresh'))
  await shows('ANTS BEES CATS DOGS EELS')
})

it('a failed refresh is repeated, even if the network comes back while a page is loading', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { user, backend, chat } = await openList()
  chat.channels[0]!.name = 'Apes'
  backend.control.answer('PagedListTest_Query', { status: 503 })
  await user.click(screen.getByText('Refresh'))
  await waitFor(() => expect(console.error).toHaveBeenCalled())
  const release = backend.control.hold('PagedListTest_Query')
  fireEvent.scroll(document.querySelector('.viewport')!)
  await waitFor(() => expect(backend.control.getReceived('PagedListTest_Query')).toHaveLength(4))
  act(() => void window.dispatchEvent(new Event('online')))
  release()
  await shows('APES BEES CATS DOGS EELS')
})

it('a change to one row re-renders only that row, once', async () => {
  const { user } = await openList()
  draw.mockClear()
  await user.click(screen.getByText('Rename'))
  await shows('ANTS BEES COWS DOGS')
  expect(draw.mock.calls).toEqual([['Cows']])
})

it('somebody who keeps scrolling at the end does not trouble a failing backend with each movement', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend } = await openList()
  backend.control.answer('PagedListTest_Query', { status: 503, times: 9 })
  for (let times = 0; times < 8; times++) {
    fireEvent.scroll(document.querySelector('.viewport')!)
    await act(() => delay(110))
  }
  expect(backend.control.getReceived('PagedListTest_Query')).toHaveLength(3)
})

it('a row that fails to render leaves a gap, is reported once and comes back when its data changes', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(70)
  const { user, chat } = await openList()
  draw.mockClear()
  await user.click(screen.getByText('Spoil'))
  await shows('ANTS BEES DOGS')
  expect(document.querySelectorAll('[style="height: 70px;"]')).toHaveLength(1)
  for (const name of ['Crabs', 'Cats']) {
    chat.channels[2]!.name = name
    await user.click(screen.getByText('Refresh'))
    await waitFor(() => expect(draw).toHaveBeenCalledWith(name))
  }
  await shows('ANTS BEES CATS DOGS')
  // React logs caught errors as well, but always with further arguments. Our reports have only the error.
  const reports = vi.mocked(console.error).mock.calls.filter((call) => call.length === 1)
  expect(reports).toEqual([[new Error('Crows')], [new Error('Crabs')]])
})
