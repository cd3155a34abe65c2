import { act, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { afterEach, expect, it, vi } from 'vitest'
import type { useRefreshOnPushTest_Query } from '@/__generated__/useRefreshOnPushTest_Query.graphql'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { QueryView } from '../graphql/QueryView'
import { trackMutation } from '../graphql/unansweredMutations'
import { QuillmarPageProvider } from '../navigation/page/QuillmarPageProvider'
import { ConnectedToGateway } from './ConnectedToGateway.testing'
import { PushJsonAction } from './PushJsonAction'
import { usePush } from './usePush'
import { useRefreshOnPush } from './useRefreshOnPush'

function Part() {
  useRefreshOnPush('a', PushJsonAction.MEETUP_UPDATED)
  return null
}

function Elsewhere() {
  usePush('a', PushJsonAction.MEETUP_UPDATED, () => {})
  return null
}

const App = ({ isInFront }: { isInFront: boolean }) => (
  <ConnectedToGateway>
    <Elsewhere />
    <QuillmarPageProvider isActivePage={isInFront} pageId="page">
      <QueryView<useRefreshOnPushTest_Query>
        query={graphql`
          query useRefreshOnPushTest_Query {
            me {
              username
            }
          }
        `}
        variables={{}}
      >
        {() => (
          <>
            <Part />
            <Part />
          </>
        )}
      </QueryView>
    </QuillmarPageProvider>
  </ConnectedToGateway>
)

afterEach(() => vi.useRealTimers())

/** The page's first response takes `after` milliseconds. `countAfter` counts its queries since the last call. */
async function openPage({ after = 0 } = {}) {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  vi.spyOn(console, 'info').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('useRefreshOnPushTest_Query', { after })
  const { rerender } = renderWithBackend(<App isInFront />, backend)
  const { control, data } = backend
  await waitFor(() => expect(control.receivedFrames.at(-1)?.frame.subscribe?.topics).toHaveLength(1))
  const countQuestions = () => control.getReceived('useRefreshOnPushTest_Query').length
  let counted = 0
  return {
    show: (isInFront: boolean) => rerender(<App isInFront={isInFront} />),
    publish: () => act(async () => data.realtime.publish('a', PushJsonAction.MEETUP_UPDATED, {})),
    reconnect: () => act(async () => control.disturbConnections({ close: true })),
    async countAfter(milliseconds: number) {
      await act(() => vi.advanceTimersByTimeAsync(milliseconds))
      const before = counted
      counted = countQuestions()
      return counted - before
    },
  }
}

it('asks once when a page is opened, and once at each new connection, however many components wait for it', async () => {
  const { reconnect, countAfter } = await openPage()
  expect(await countAfter(5000)).toBe(1)
  for (const _ of ['once', 'twice']) {
    await reconnect()
    expect(await countAfter(100)).toBe(1)
    expect(await countAfter(5000)).toBe(0)
  }
})

it('asks at once, then once for everything that follows soon after', async () => {
  const { publish, reconnect, countAfter } = await openPage()
  await countAfter(5000)
  await publish()
  expect(await countAfter(100)).toBe(1)
  await publish()
  await reconnect()
  await publish()
  expect(await countAfter(1000)).toBe(0)
  expect(await countAfter(5000)).toBe(1)
})

it('asks less and less often while a crowd keeps changing what is on the page', async () => {
  const { publish, countAfter } = await openPage()
  await countAfter(5000)
  let count = 0
  for (let second = 0; second < 60; second++) {
    await publish()
    count += await countAfter(1000)
  }
  expect(count).toBeLessThan(20)
  expect(await countAfter(15_000)).toBe(1)
})

it('asks once the person’s own change, which may have caused the push, is answered, unless that takes long', async () => {
  const { publish, countAfter } = await openPage()
  await countAfter(5000)
  const begin = () => {
    let answer = () => {}
    void trackMutation(new Promise<void>((resolve) => (answer = resolve)))
    return answer
  }
  let answer = begin()
  await publish()
  expect(await countAfter(2900)).toBe(0)
  expect(await countAfter(200)).toBe(1)
  expect(await countAfter(5000)).toBe(0)
  // The late answer may be older than what the page has shown since.
  answer()
  expect(await countAfter(100)).toBe(1)
  await countAfter(5000)

  answer = begin()
  await publish()
  expect(await countAfter(1000)).toBe(0)
  answer()
  expect(await countAfter(100)).toBe(1)
  expect(await countAfter(5000)).toBe(0)
})

it('asks again for what was pushed while the page was loading', async () => {
  const { publish, countAfter } = await openPage({ after: 1000 })
  await publish()
  expect(await countAfter(500)).toBe(1)
  expect(await countAfter(5000)).toBe(1)
})

it('asks when a hidden page is shown again, if there was a reason in the meantime', async () => {
  const { show, publish, reconnect, countAfter } = await openPage()
  await countAfter(5000)
  show(false)
  show(true)
  expect(await countAfter(5000)).toBe(0)

  show(false)
  await reconnect()
  expect(await countAfter(5000)).toBe(0)
  show(true)
  expect(await countAfter(100)).toBe(1)
  await countAfter(5000)

  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  await publish()
  expect(await countAfter(5000)).toBe(0)
  isHidden.mockReturnValue(false)
  document.dispatchEvent(new Event('visibilitychange'))
  expect(await countAfter(100)).toBe(1)
})
