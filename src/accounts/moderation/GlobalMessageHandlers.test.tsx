import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { GlobalMessageHandlersTest_Query } from '@/__generated__/GlobalMessageHandlersTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { PushGatewayProvider } from '@/core/realtime/PushGatewayProvider'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { TimeMs } from '@/core/time/TimeMs'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { BlockedUserProvider } from '@/users/blocked/BlockedUserProvider'
import type { Backend } from '../../../backend/createBackend'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { AuthContext, useAuthProvider } from '../session/AuthContext'
import { AccountViolationsProvider } from './AccountViolationsProvider'
import { GlobalMessageHandlers } from './GlobalMessageHandlers'

const logout = vi.fn()

function BlockedBy() {
  const { hasUserBlockedMe } = useBlockedUsers()
  return <p>{`Blocked by: ${['bruno', 'farid', 'greta'].filter(hasUserBlockedMe).join()}`}</p>
}

const App = () => (
  <AuthContext value={{ ...useAuthProvider(), logout }}>
    <AccountViolationsProvider>
      <QueryView<GlobalMessageHandlersTest_Query>
        query={graphql`
          query GlobalMessageHandlersTest_Query {
            defaultNamespace
            me {
              pushgatewayToken
              ...BlockedUserProvider_me
              ...GlobalMessageHandlers_me
            }
            mapObjectsById(ids: ["mrl-gym-12800-8512-0"]) {
              mrlGym {
                beacons {
                  id
                }
              }
            }
          }
        `}
        variables={{}}
      >
        {({ defaultNamespace, me, mapObjectsById: [gym] }) => (
          <PushGatewayProvider
            pushGatewayAuthKey={me!.pushgatewayToken!}
            pushGatewayDefaultNamespace={defaultNamespace}
            pushGatewayChatv2Namespace=""
          >
            <GlobalMessageHandlers me={me!} />
            <BlockedUserProvider me={me!}>
              <BlockedBy />
            </BlockedUserProvider>
            <p>{`Flares: ${gym!.mrlGym!.beacons.filter(({ id }) => id === 'new').length}`}</p>
          </PushGatewayProvider>
        )}
      </QueryView>
    </AccountViolationsProvider>
  </AuthContext>
)

beforeEach(() => {
  logout.mockClear()
  vi.spyOn(console, 'info').mockReturnValue()
})

const openApp = async () => {
  const app = renderWithBackend(<App />)
  await waitFor(() => expect(app.backend.control.receivedFrames).toHaveLength(1))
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
      punishmentStatus: { hasActiveWarning: true, punishmentMetadata: { punishmentReasons: [] } },
      // That one is over.
      suspension: { until: '2020-01-01' },
    },
    /^Account WarningYour account has been reported.*Close$/,
    'Close',
    false,
  ],
])('%s shows at once, and who closes it leaves or stays', async (_, changes, text, button, leaves) => {
  const { backend, user } = await openApp()
  backend.control.changePerson('bruno', { ban: {} })
  backend.control.changePerson('ada', changes)
  expect((await screen.findByRole('dialog')).textContent).toMatch(text)
  await user.click(screen.getByText(button))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(logout).toHaveBeenCalledTimes(leaves ? 1 : 0)
})

it('who has blocked the person is known at once; of many such news in a row the first counts', async () => {
  const { backend } = await openApp()
  const block = (blocker: string, blockedIds: string[]) =>
    backend.control.changePerson(blocker, { blockedIds })
  const countQuestions = () => backend.control.getReceived('UserBlockedMessageHandler_Query').length
  const now = vi.spyOn(Date, 'now').mockReturnValue(TimeMs.DAY)
  const pass = (seconds: number) => now.mockReturnValue(Date.now() + seconds * TimeMs.SECOND)

  block('bruno', ['greta'])
  block('bruno', ['ada'])
  expect(await screen.findByText('Blocked by: bruno')).toBeTruthy()
  pass(8)
  block('farid', ['ada'])
  pass(8)
  block('greta', ['ada'])
  pass(11)
  // The answer of a moment ago would do for any other question.
  block('bruno', [])
  expect(await screen.findByText('Blocked by: farid,greta')).toBeTruthy()
  expect(countQuestions()).toBe(2)
  now.mockRestore()
})

it('flares of others light up and go out', async () => {
  const { backend } = await openApp()
  const tell = (updateType: string) =>
    backend.data.realtime.publish('user-ada', {
      action: PushJsonAction.MRL_BEACON_UPDATE,
      actionData: {
        updateType,
        dropId: 'mrl-gym-12800-8512-0',
        beaconId: 'new',
        beaconData: { userId: 'ada', beaconCreator: { isMyFriend: false, avatarUrl: '' } },
      },
    })
  tell('created')
  tell('created')
  expect(await screen.findByText('Flares: 1')).toBeTruthy()
  tell('deleted')
  expect(await screen.findByText('Flares: 0')).toBeTruthy()
})

it('who has left hears no more', async () => {
  const { backend, unmount } = await openApp()
  unmount()
  expect(backend.data.realtime.connections.size).toBe(0)
})
