import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { GlobalMessageHandlersTest_Query } from '@/__generated__/GlobalMessageHandlersTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import type { Backend } from '../../../backend/createBackend'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { AuthContext, useAuthProvider } from '../session/AuthContext'
import { AccountViolationsProvider } from './AccountViolationsProvider'
import { GlobalMessageHandlers } from './GlobalMessageHandlers'

const logout = vi.fn()
const WARNING = { hasActiveWarning: true, punishmentMetadata: { punishmentReasons: [] } }

const App = () => (
  <AuthContext value={{ ...useAuthProvider(), logout }}>
    <AccountViolationsProvider>
      <ConnectedToGateway>
        <QueryView<GlobalMessageHandlersTest_Query>
          query={graphql`
            query GlobalMessageHandlersTest_Query {
              me {
                ...GlobalMessageHandlers_me
              }
            }
          `}
          variables={{}}
        >
          {({ me }) => <GlobalMessageHandlers me={me!} />}
        </QueryView>
      </ConnectedToGateway>
    </AccountViolationsProvider>
  </AuthContext>
)

beforeEach(() => {
  logout.mockClear()
  vi.spyOn(console, 'info').mockReturnValue()
})

const openApp = async () => {
  const app = renderWithBackend(<App />)
  await untilSubscribed(app.backend)
  return app
}

it.each<[string, Parameters<Backend['control']['changePerson']>[1], RegExp, string, boolean]>([
  ['a ban', { ban: { reasons: ['SPAM'] } }, /permanently banned.*Spam policy/, 'Close', true],
  [
    'a suspension',
    { suspension: { until: '2100-01-01T12:00', reasons: ['SPAM'] } },
    /temporarily suspended.*Spam policy.*Jan 1, 2100/,
    'Close',
    true,
  ],
  [
    'a warning',
    {
      punishmentStatus: WARNING,
      // A suspension that has already ended, which must not show.
      suspension: { until: '2020-01-01' },
    },
    /^Account WarningYour account has been reported.*Close$/,
    'Close',
    false,
  ],
])('%s shows at once, and closing it may log out', async (_, changes, text, button, leaves) => {
  const { backend, user } = await openApp()
  backend.control.changePerson('bruno', { ban: {} })
  backend.control.changePerson('ada', changes)
  expect((await screen.findByRole('dialog')).textContent).toMatch(text)
  await user.click(screen.getByText(button))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(logout.mock.calls).toEqual(leaves ? [['refusal']] : [])
})

it('a warning that was missed while offline shows once, after the next connection', async () => {
  const { backend, user } = await openApp()
  backend.control.disturbConnections({ isSilent: true })
  backend.control.changePerson('ada', { punishmentStatus: WARNING })
  backend.control.disturbConnections({ close: true })
  await user.click(await screen.findByText('Close'))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

  backend.control.disturbConnections({ close: true })
  const countQuestions = () => backend.control.getReceived('GlobalMessageHandlers_Query').length
  await waitFor(() => expect(countQuestions()).toBe(2), { timeout: 4000 })
  expect(screen.queryByRole('dialog')).toBeNull()
})

it('closes the connection when it is unmounted', async () => {
  const { backend, unmount } = await openApp()
  unmount()
  await waitFor(() => expect(backend.data.realtime.connections.size).toBe(0))
})
