import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { StrictMode } from 'react'
import { graphql } from 'react-relay'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { QueryViewTest_Query } from '@/__generated__/QueryViewTest_Query.graphql'
import type { Backend } from '../../../backend/createBackend'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { IsInFrontContext } from '../navigation/page/IsInFrontContext'
import { delay } from '../time/timeout'
import { QueryView } from './QueryView'
import { useRefresh } from './QueryViewContext'
import type { QueryOptions } from './useQueryState'

const QUERY = 'QueryViewTest_Query'

const onRender = vi.fn()

function Refresh() {
  onRender()
  const refresh = useRefresh()
  return (
    <button type="button" onClick={() => refresh()}>
      Refresh
    </button>
  )
}

/** Shows a person by name, or by e-mail address. */
function Person({ isByName = true, ...options }: QueryOptions & { isByName?: boolean }) {
  return (
    <QueryView<QueryViewTest_Query>
      query={graphql`
        query QueryViewTest_Query($isByName: Boolean!) {
          me {
            displayName @include(if: $isByName)
            email @skip(if: $isByName)
          }
        }
      `}
      variables={{ isByName }}
      loading="Loading"
      {...options}
    >
      {({ me }, isLoading) => (
        <>
          <h1>{me?.displayName ?? me?.email}</h1>
          {isLoading && 'Updating'}
          <input />
          <Refresh />
        </>
      )}
    </QueryView>
  )
}

const shown = () => screen.queryByRole('heading')?.textContent ?? document.body.textContent
const shows = (text: string) => waitFor(() => expect(shown()).toBe(text))
const countSent = ({ control }: Backend) => control.getReceived(QUERY).length
const isSent = (backend: Backend, times: number) =>
  vi.waitFor(() => expect(countSent(backend)).toBe(times), { interval: 1 })
const rename = ({ data }: Backend, name: string) => {
  data.accounts.people[0]!.displayName = name
}

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}))

describe('a page’s query', () => {
  it('offers a retry when it fails, which goes to the network each time', async () => {
    const backend = startBackend()
    backend.control.answer(QUERY, { errors: [{ message: 'Busy' }], times: 2 })
    const { user } = renderWithBackend(<Person />, backend)
    expect(shown()).toBe('Loading')
    await user.click(await screen.findByRole('button', { name: 'Retry' }))
    await user.click(await screen.findByRole('button', { name: 'Retry' }))
    await shows('Ada Fernsby')
    expect(countSent(backend)).toBe(3)
    expect(console.error).toHaveBeenCalledTimes(2)
  })

  it('is answered in a page that is mounted twice', async () => {
    renderWithBackend(
      <StrictMode>
        <Person />
      </StrictMode>,
    )
    await shows('Ada Fernsby')
  })

  it('does not re-render its page when people leave it or come back', async () => {
    const page = <Person />
    const { rerender } = renderWithBackend(<IsInFrontContext value>{page}</IsInFrontContext>)
    await shows('Ada Fernsby')
    onRender.mockClear()
    for (const isInFront of [false, true])
      rerender(<IsInFrontContext value={isInFront}>{page}</IsInFrontContext>)
    expect(onRender).not.toHaveBeenCalled()
  })

  it('is answered at once when the same page was open a moment ago', async () => {
    const { rerender, backend } = renderWithBackend(<Person key="first" />)
    await shows('Ada Fernsby')
    rerender(<Person key="second" />)
    expect(shown()).toBe('Ada Fernsby')
    rerender(<Person key="third" force />)
    expect(shown()).toBe('Loading')
    await shows('Ada Fernsby')
    expect(countSent(backend)).toBe(2)
  })

  it.each([
    ['store-or-network', 1, 'Ada Fernsby'],
    ['store-and-network', 2, 'Ada Lovely'],
  ] as const)('with the policy "%s" shows at once what is known', async (fetchPolicy, sent, later) => {
    const { rerender, backend } = renderWithBackend(<Person fetchPolicy={fetchPolicy} />)
    await shows('Ada Fernsby')
    rename(backend, 'Ada Lovely')
    rerender(<Person key="again" fetchPolicy={fetchPolicy} force />)
    expect(shown()).toBe('Ada Fernsby')
    await shows(later)
    expect(countSent(backend)).toBe(sent)
  })

  it('shows data more than a minute old while it is fetched again, and when that fails', async () => {
    vi.useFakeTimers({ toFake: ['Date'] })
    const page = (key: string) => (
      <>
        <Person fetchPolicy="store-or-network" key={key} />
        <Person fetchPolicy="store-or-network" />
      </>
    )
    const { rerender, backend } = renderWithBackend(page('first'))
    await waitFor(() => expect(screen.getAllByText('Ada Fernsby')).toHaveLength(2))
    vi.advanceTimersByTime(60_001)
    backend.control.answer(QUERY, { status: 503 })
    rerender(page('second'))
    expect(screen.getAllByText('Ada Fernsby')).toHaveLength(2)
    expect(screen.getByText('Updating')).toBeTruthy()
    await waitFor(() => expect(screen.queryByText('Updating')).toBeNull())
    expect(screen.getAllByText('Ada Fernsby')).toHaveLength(2)
    vi.useRealTimers()
  })

  it('shows old data again that was closed without a network', async () => {
    vi.useFakeTimers({ toFake: ['Date'] })
    const { rerender } = renderWithBackend(<Person fetchPolicy="store-and-network" />)
    await shows('Ada Fernsby')
    vi.advanceTimersByTime(60_001)
    const goOnline = goOffline()
    rerender(null)
    await delay(40)
    rerender(<Person fetchPolicy="store-and-network" />)
    await shows('Ada Fernsby')
    goOnline()
    vi.useRealTimers()
  })

  it('with new variables ignores the late response to the old ones', async () => {
    const { rerender, backend } = renderWithBackend(<Person />)
    await shows('Ada Fernsby')
    const release = backend.control.hold(QUERY)
    rerender(<Person isByName={false} />)
    await isSent(backend, 2)
    rerender(<Person fetchPolicy="store-or-network" />)
    release()
    await delay(40)
    expect(shown()).toBe('Ada Fernsby')
  })

  it.each([
    [false, 'Loading'],
    [true, 'Ada Fernsby'],
  ])('that keeps its data (%s) shows "%s" until new variables are answered', async (keepsData, meanwhile) => {
    const { rerender } = renderWithBackend(<Person keepsData={keepsData} />)
    await shows('Ada Fernsby')
    rerender(<Person keepsData={keepsData} isByName={false} />)
    expect(shown()).toBe(meanwhile)
    await shows('ada@quillmar.example')
  })
})

describe('when the network is back', () => {
  it('sends a query again that failed without it, once each time', async () => {
    const backend = startBackend()
    const goOnline = goOffline()
    renderWithBackend(<Person />, backend)
    await screen.findByRole('button', { name: 'Retry' })
    expect(countSent(backend)).toBe(0)
    act(() => void window.dispatchEvent(new Event('online')))
    await waitFor(() => expect(console.error).toHaveBeenCalledTimes(4))
    expect(shown()).toBe('Retry')
    goOnline()
    await shows('Ada Fernsby')
    expect(countSent(backend)).toBe(1)
  })

  it('leaves it to the person to retry a query that the backend refused', async () => {
    const backend = startBackend()
    backend.control.answer(QUERY, { errors: [{ message: 'Not for you', extensions: { display: true } }] })
    renderWithBackend(<Person />, backend)
    await screen.findByRole('button', { name: 'Retry' })
    goOffline()()
    await delay(40)
    expect(countSent(backend)).toBe(1)
  })

  it('asks again for a response with a part missing, but only a few times', async () => {
    const backend = startBackend()
    const path = ['me', 'displayName']
    const stumble = (times: number) =>
      backend.control.answer(QUERY, {
        body: { data: { me: { id: 'ada', displayName: null } }, errors: [{ message: 'deadlock', path }] },
        times,
      })
    stumble(2)
    renderWithBackend(<Person />, backend)
    for (const times of [1, 2, 3]) {
      await isSent(backend, times)
      await delay(20)
      goOffline()()
    }
    await shows('Ada Fernsby')
    await delay(20)
    expect(countSent(backend)).toBe(3)

    stumble(Infinity)
    await userEvent.click(screen.getByRole('button', { name: 'Refresh' }))
    for (const times of [4, 5, 6, 7, 7]) {
      await isSent(backend, times)
      await delay(20)
      goOffline()()
    }
    expect(countSent(backend)).toBe(7)
  })

  it('has a hidden page wait until it is in front', async () => {
    const page = (isInFront: boolean) => (
      <IsInFrontContext value={isInFront}>
        <Person />
      </IsInFrontContext>
    )
    const backend = startBackend()
    const goOnline = goOffline()
    const { rerender } = renderWithBackend(page(false), backend)
    await screen.findByRole('button', { name: 'Retry' })
    goOnline()
    await delay(40)
    expect(countSent(backend)).toBe(0)
    rerender(page(true))
    await shows('Ada Fernsby')
  })
})

it('shows the failure on a page that keeps its data when new variables are not answered', async () => {
  const { rerender, backend, user } = renderWithBackend(<Person keepsData />)
  await shows('Ada Fernsby')
  backend.control.answer(QUERY, { status: 503 })
  rerender(<Person keepsData isByName={false} />)
  await user.click(await screen.findByRole('button', { name: 'Retry' }))
  await shows('ada@quillmar.example')
})

it.each([
  [false, ''],
  [true, 'Hello'],
])(
  'on a page that keeps its data (%s), keeps "%s" of a draft when its variables change',
  async (keepsData, draft) => {
    const page = (isByName: boolean) => (
      <Person keepsData={keepsData} fetchPolicy="store-or-network" isByName={isByName} />
    )
    const { user, rerender } = renderWithBackend(page(false))
    await shows('ada@quillmar.example')
    rerender(page(true))
    await shows('Ada Fernsby')
    await user.type(screen.getByRole('textbox'), 'Hello')
    rerender(page(false))
    expect(shown()).toBe('ada@quillmar.example')
    expect(screen.getByRole('textbox')).toHaveProperty('value', draft)
  },
)

describe('a page that is refreshed', () => {
  it('keeps its data on screen until the network has answered', async () => {
    const { user, backend } = renderWithBackend(<Person />)
    await shows('Ada Fernsby')
    rename(backend, 'Ada Lovely')
    const release = backend.control.hold(QUERY)
    await user.click(screen.getByRole('button', { name: 'Refresh' }))
    expect(shown()).toBe('Ada Fernsby')
    expect(screen.getByText('Updating')).toBeTruthy()
    release()
    await shows('Ada Lovely')
    expect(screen.queryByText('Updating')).toBeNull()
  })

  it('keeps it when there is no response', async () => {
    const { user, backend } = renderWithBackend(<Person />)
    await shows('Ada Fernsby')
    backend.control.answer(QUERY, { status: 503, body: 'Down' })
    await user.click(screen.getByRole('button', { name: 'Refresh' }))
    await waitFor(() => expect(console.error).toHaveBeenCalled())
    expect(shown()).toBe('Ada Fernsby')
  })

  it('drops the late response to an earlier refresh', async () => {
    const { user, backend } = renderWithBackend(<Person />)
    await shows('Ada Fernsby')
    const release = backend.control.hold(QUERY, {
      body: { data: { me: { id: 'ada', displayName: 'Ada Long Ago' } } },
    })
    for (const sent of [2, 3]) {
      await user.click(screen.getByRole('button', { name: 'Refresh' }))
      await isSent(backend, sent)
    }
    release()
    await delay(40)
    expect(shown()).toBe('Ada Fernsby')
  })
})
