import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { HostRaidButtonTest_Query } from '@/__generated__/HostRaidButtonTest_Query.graphql'
import { SelectedRealityChannelContext } from '@/activity/channels/SelectedRealityChannelContext'
import { PoiChatContext } from '@/chat/places/PoiChatContext'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { QueryView } from '@/core/graphql/QueryView'
import { TeamUpStore } from '@/core/storage/TeamUpStore'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { CurrentLocationContext } from '@/location/position/CurrentLocationContext'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../testing/startBackend'
import { TeamUpContext } from '../team-up/TeamUpContext'
import HostRaidButton from './HostRaidButton'

const GYM = 'mrl-gym-12800-8516-1'
const HERE = { timestamp: 0, coords: { latitude: 51.4769, longitude: 0.001 } }

const showTeamUpWithIntentToHostRaid = vi.fn()
const hidePoiChat = vi.fn()
const showFeedbackToast = vi.fn()
const trackClientTeamUpAction = vi.fn()
beforeEach(() => void vi.clearAllMocks())

interface Situation {
  person?: string
  isInLobby?: boolean
  game?: string
  isSwitchedOn?: boolean
  position?: typeof HERE
}

async function open({
  person = 'ada',
  isInLobby = false,
  game = 'MRL',
  isSwitchedOn = true,
  position = HERE,
}: Situation = {}) {
  const backend = startBackend()
  signIn(backend, person)
  const raid = { rating: 5, bossName: 'Fennoc', endTime: new Date(Date.now() + TimeMs.HOUR).toISOString() }
  backend.control.changeMapObject(GYM, { mrlGym: { raid } })
  if (isInLobby) backend.control.formRaidLobby({ gym: GYM, host: person })
  const page = renderWithBackend(
    <FeatureFlagContext value={{ hasFeatureFlag: () => isSwitchedOn }}>
      <AnalyticsContext value={{ trackClientTeamUpAction } as never}>
        <ToastContext value={{ showFeedbackToast } as never}>
          <SelectedRealityChannelContext
            value={{ selectedRealityChannelMetadata: { metadata: { game } } } as never}
          >
            <CurrentLocationContext
              value={{ getKnownPosition: () => position, subscribe: () => () => {} } as never}
            >
              <PoiChatContext value={{ hidePoiChat } as never}>
                <TeamUpContext value={{ showTeamUpWithIntentToHostRaid } as never}>
                  <QueryView<HostRaidButtonTest_Query>
                    query={graphql`
                      query HostRaidButtonTest_Query($ids: [ID!]!) {
                        me {
                          ...HostRaidButton_me
                        }
                        mapObjectsById(ids: $ids) {
                          ...HostRaidButton_mapObject
                        }
                      }
                    `}
                    variables={{ ids: [GYM] }}
                  >
                    {({ me, mapObjectsById: [gym] }) => (
                      <>
                        <h1>Gym</h1>
                        <HostRaidButton me={me!} mapObject={gym!} />
                      </>
                    )}
                  </QueryView>
                </TeamUpContext>
              </PoiChatContext>
            </CurrentLocationContext>
          </SelectedRealityChannelContext>
        </ToastContext>
      </AnalyticsContext>
    </FeatureFlagContext>,
    backend,
  )
  await screen.findByRole('heading')
  return { ...page, button: screen.queryByRole('button', { name: 'Host raid' }) }
}

it('opens team-up with the raid, in place of the chat', async () => {
  const addEntryPoint = vi.spyOn(entryPointTracker, 'addTeamUpEntryPoint')
  const { user, button } = await open()
  await user.click(button!)
  await waitFor(() => expect(showTeamUpWithIntentToHostRaid).toHaveBeenCalledExactlyOnceWith(GYM))
  expect(hidePoiChat).toHaveBeenCalled()
  expect(addEntryPoint).toHaveBeenCalledWith('poi_card')
  expect(TeamUpStore.getFunnelId()).not.toBe('')
  expect(trackClientTeamUpAction.mock.calls).toEqual([['TeamUpV2StartFunnel']])
})

it.each<[string, Situation, RegExp]>([
  ['has played all raids of the day', { person: 'uma' }, /reached your raid limit/],
  ['is in a lobby', { isInLobby: true }, /in a queue or a raid group/],
  ['looks at another game', { game: 'GRIMH' }, /Choose the Morletta channel/],
])('tells somebody who %s why they can’t host', async (_, situation, reason) => {
  const { user, button } = await open(situation)
  await user.click(button!)
  await waitFor(() => expect(showFeedbackToast.mock.lastCall?.[0]).toMatch(reason))
  expect(showTeamUpWithIntentToHostRaid).not.toHaveBeenCalled()
})

it('lets somebody host whose raid group has ended in the meantime', async () => {
  const { user, button, backend } = await open({ isInLobby: true })
  backend.control.ageRaidLobby(backend.data.teamUp.lobbies[0]!.id, 60 * 60)
  await waitFor(() => expect(backend.data.teamUp.lobbies).toEqual([]))
  await user.click(button!)
  await waitFor(() => expect(showTeamUpWithIntentToHostRaid).toHaveBeenCalledWith(GYM))
})

it('does not open team-up for somebody who left the gym before the response came', async () => {
  const { user, button, backend, unmount } = await open()
  backend.control.answer('useTeamUpEligibility_Query', { after: 100 })
  await user.click(button!)
  unmount()
  await delay(200)
  expect(showTeamUpWithIntentToHostRaid).not.toHaveBeenCalled()
})

it.each<[string, Situation]>([
  ['team-up is switched off', { isSwitchedOn: false }],
  ['the raid is far away', { position: { ...HERE, coords: { latitude: 51.5, longitude: 0.001 } } }],
])('is not there while %s', async (_, situation) => {
  expect((await open(situation)).button).toBeNull()
})
