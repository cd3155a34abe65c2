import { screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { AppHydrationRefresherTest_Query } from '@/__generated__/AppHydrationRefresherTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { TimeMs } from '@/core/time/TimeMs'
import { sendOperation } from '../../../backend/graphql/sendOperation'
import { inviteFriend } from '../../../backend/users/friends/invitations'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { AppHydrationRefresher } from './AppHydrationRefresher'
// Loaded before the test clock replaces the real one.
import './refreshHydration'

afterEach(() => vi.useRealTimers())

const App = () => (
  <ConnectedToGateway>
    <AppHydrationRefresher />
    <QueryView<AppHydrationRefresherTest_Query>
      query={graphql`
        query AppHydrationRefresherTest_Query {
          unreadMentionsCount
          me {
            hasUnreadNotifications
          }
        }
      `}
      variables={{}}
    >
      {({ unreadMentionsCount, me }) =>
        `Unread: ${unreadMentionsCount}${me?.hasUnreadNotifications ? ' and news' : ''}`
      }
    </QueryView>
  </ConnectedToGateway>
)

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(console, 'info').mockReturnValue()
})

it('keeps the marks on the tab bar up to date with the backend, also soon after a failure', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { backend } = renderWithBackend(<App />)
  await screen.findByText('Unread: 0 and news')
  backend.control.changePerson('ada', { unreadMentions: { 'night-owls-general': 5 } })
  backend.control.answer('AppHydrationRefresher_Query', { status: 500 })
  await vi.advanceTimersByTimeAsync(5 * TimeMs.MINUTE)
  expect(screen.getByText('Unread: 0 and news')).toBeTruthy()
  await vi.advanceTimersByTimeAsync(20 * TimeMs.SECOND)
  expect(await screen.findByText('Unread: 5 and news')).toBeTruthy()
})

it('lights the bell at once when somebody sends a friend request, and updates it after pushes may have been lost', async () => {
  const backend = startBackend()
  const { control, data } = backend
  control.changePerson('ada', { hasUnreadNotifications: false })
  renderWithBackend(<App />, backend)
  await screen.findByText('Unread: 0')
  await untilSubscribed(backend)
  inviteFriend(data, 'farid', 'ada', false)
  await screen.findByText('Unread: 0 and news')

  control.disturbConnections({ isSilent: true })
  control.changePerson('ada', { hasUnreadNotifications: false })
  control.disturbConnections({ close: true })
  await screen.findByText('Unread: 0', {}, { timeout: 4000 })
})

it('puts out the bell when the person reads their notifications on another device', async () => {
  const { backend } = renderWithBackend(<App />)
  await screen.findByText('Unread: 0 and news')
  await untilSubscribed(backend)
  const read = 'mutation { readUserNotifications(input: { userId: "ada" }) { success } }'
  await sendOperation(backend, read, {}, { as: 'ada' })
  await screen.findByText('Unread: 0')
})
