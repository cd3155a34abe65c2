import { act, screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { afterEach, expect, it, vi } from 'vitest'
import { renderWithBackend } from '@/../testing/renderWithBackend'
import { simulateMapScript } from '@/../testing/simulateMapScript'
import { startBackend } from '@/../testing/startBackend'
import type { ViewSingleLiveLocationMapTest_Query } from '@/__generated__/ViewSingleLiveLocationMapTest_Query.graphql'
import { ClientSettingsContext } from '@/core/flags/ClientSettingsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import ViewSingleLiveLocationMap from './ViewSingleLiveLocationMap'

// Loaded here, so that the tests don't wait for lazy code.
import '@/map/people/PeopleMap'
import '@/map/engine/providers/google/openGoogleMap'

const QUERY = 'ViewSingleLiveLocationMapTest_Query'

afterEach(() => {
  vi.useRealTimers()
})

/** Ada looks at where somebody is. */
function open(userId: string, fastMapPollingIntervalMs: string, blockerId?: string) {
  simulateMapScript()
  const backend = startBackend()
  backend.data.location.set(userId, '[-0.12, 51.5]')
  const share = {
    id: 'share',
    userId,
    sharedWith: { eventId: 'raid-evening' },
    expiresAt: Date.now() + 3_600_000,
    isStopped: false,
  }
  backend.data.locationSharing.push(share)
  const closeMap = vi.fn()
  const page = renderWithBackend(
    <ToastProvider>
      <ClientSettingsContext
        value={{ getSetting: () => fastMapPollingIntervalMs as never, getMapPageSetting: () => undefined }}
      >
        <QueryView<ViewSingleLiveLocationMapTest_Query>
          query={graphql`
            query ViewSingleLiveLocationMapTest_Query {
              locationSharingSession(id: "share") {
                ...ViewSingleLiveLocationMap_locationSharingSession
              }
            }
          `}
          variables={{}}
        >
          {({ locationSharingSession }) => (
            <BlockedUserContext
              value={{ isUserBlocked: () => false, hasUserBlockedMe: (id) => id === blockerId }}
            >
              <ViewSingleLiveLocationMap
                userId="ada"
                locationSharingSession={locationSharingSession!}
                closeMap={closeMap}
              />
            </BlockedUserContext>
          )}
        </QueryView>
      </ClientSettingsContext>
    </ToastProvider>,
    backend,
  )
  const countQuestions = () => backend.control.getReceived(QUERY).length
  return { ...page, share, closeMap, countQuestions }
}

it.each([
  ['15000 ms', 15],
  ['soon', 20],
  ['0', 10],
  ['-5000', 20],
])(
  'with the setting "%s", refreshes a second after the map comes to rest, then every %i seconds',
  async (setting, seconds) => {
    vi.useFakeTimers({ shouldAdvanceTime: true })
    const { countQuestions, unmount } = open('bruno', setting)
    await screen.findByRole('button', { name: 'Bruno Okafor' })
    await waitFor(() => expect(countQuestions()).toBe(2))
    const after = async (time: number) => {
      await act(() => vi.advanceTimersByTimeAsync(1000 * time))
      return countQuestions()
    }
    expect(await after(seconds)).toBe(3)
    expect(await after(2 * seconds)).toBe(5)
    unmount()
    expect(await after(60)).toBe(5)
  },
)

it('does not show people where somebody is who has blocked them', async () => {
  const { countQuestions } = open('bruno', '', 'bruno')
  // The map has come to rest.
  await waitFor(() => expect(countQuestions()).toBe(2), { timeout: 3000 })
  expect(screen.queryByRole('button', { name: 'Bruno Okafor' })).toBeNull()
})

it('removes people from the map once they stop sharing, and says so', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { share } = open('bruno', '15000')
  await screen.findByRole('button', { name: 'Bruno Okafor' })
  share.isStopped = true
  await act(() => vi.advanceTimersByTimeAsync(15_000))
  // Screen readers read it out.
  expect((await screen.findByText('Sharing ended')).closest('[role="status"]')).not.toBeNull()
  expect(screen.queryByRole('button', { name: 'Bruno Okafor' })).toBeNull()
})

it('lets people end their own share from the map, and tells them if that fails', async () => {
  const { backend, user, share, closeMap } = open('ada', '')
  const stop = await screen.findByRole('button', { name: 'Stop sharing location' })
  backend.control.answer('StopDmLocationSharingSessionMutation', { status: 500, times: 2 })
  await user.click(stop)
  await screen.findByText('Sorry, something went wrong.')
  expect(closeMap).not.toHaveBeenCalled()
  // Only the response is lost.
  backend.control.answer('StopDmLocationSharingSessionMutation', { isDone: true, status: 504 })
  await user.click(stop)
  await waitFor(() => expect(closeMap).toHaveBeenCalledOnce())
  expect(share.isStopped).toBe(true)
})
