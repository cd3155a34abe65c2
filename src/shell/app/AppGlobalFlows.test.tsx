import { act, screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import type { AppGlobalFlowsTest_Query } from '@/__generated__/AppGlobalFlowsTest_Query.graphql'
import { CoachmarkProvider } from '@/accounts/hints/CoachmarkProvider'
import { UserInteractionHistoryProvider } from '@/accounts/interactions/UserInteractionHistoryProvider'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { QueryView } from '@/core/graphql/QueryView'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { IsLoggedInContext } from '@/core/session/IsLoggedInContext'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { AppGlobalFlows } from './AppGlobalFlows'

// Hoisted above the imports, since modules check at import which game they run in.
const game = await vi.hoisted(async () => {
  const { installSimulatedGame } = await import('../../../backend/simulated/game/installSimulatedGame')
  return installSimulatedGame(window, 'MRL')
})
afterAll(() => game.remove())
beforeAll(() => import('@/clubs/official-club/OfficialClubWelcome'))

let navigate: ReturnType<typeof useRouter>['navigate']
const Address = () => {
  const router = useRouter()
  navigate = router.navigate
  return router.location.pathname + router.location.search
}

function open(disableOfficialClubFTUE = false, path = '/activity-center') {
  const backend = startBackend()
  const ada = backend.data.accounts.people.find(({ id }) => id === 'ada')!
  const app = renderWithBackend(
    <MemoryRouter initialEntries={[path]}>
      <QueryView<AppGlobalFlowsTest_Query>
        query={graphql`
          query AppGlobalFlowsTest_Query {
            me {
              ...UserInteractionHistoryProvider_me
              ...SharedGlobalFlows_me
            }
          }
        `}
        variables={{}}
      >
        {({ me }) =>
          me && (
            <UserInteractionHistoryProvider me={me}>
              <CoachmarkProvider>
                <IsLoggedInContext value>
                  <AnalyticsProvider contextArgs={{}}>
                    <ToastProvider>
                      <AppGlobalFlows me={me} disableOfficialClubFTUE={disableOfficialClubFTUE} />
                    </ToastProvider>
                    <Address />
                  </AnalyticsProvider>
                </IsLoggedInContext>
              </CoachmarkProvider>
            </UserInteractionHistoryProvider>
          )
        }
      </QueryView>
    </MemoryRouter>,
    backend,
  )
  return { ...app, ada }
}

const findWelcome = () => screen.findByRole('dialog', { name: 'Friends of Morletta' })
const hasGone = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

it('welcomes a player once to the official club, and takes them there', async () => {
  const { backend, user, ada } = open()
  await findWelcome()
  await user.click(screen.getByRole('button', { name: 'Take me there' }))
  await hasGone()
  const club = backend.data.clubs.find(({ name }) => name === 'Friends of Morletta')!
  expect(club.memberIds).toContain('ada')
  expect(await screen.findByText(getClubPath(club.id))).toBeTruthy()
  await waitFor(() => expect(ada.interactionHistory).toHaveProperty('onboarding-official-club-mrl'))
  expect(ada.interactionHistory).not.toHaveProperty('onboarding-official-club')
  const [event] = backend.control.getReceived('TrackClientActionMutation')
  expect(JSON.stringify(event)).toContain('official-club')
})

it('waits while the player reads messages, and counts a step back as declining', async () => {
  const { backend, ada } = open(false, '/messages')
  await waitFor(() => expect(backend.control.getReceived('OfficialClubWelcome_Query')).toHaveLength(1))
  await act(async () => navigate('/activity-center'))
  await findWelcome()
  act(() => simulateIonBackEvent())
  await hasGone()
  await waitFor(() => expect(ada.interactionHistory).toHaveProperty('onboarding-official-club-mrl'))
  expect(backend.control.getReceived('JoinClubMutation')).toEqual([])
})

it('does not take people there who have moved on before the answer comes', async () => {
  const { backend, user } = open()
  const answer = backend.control.hold('JoinClubMutation')
  await findWelcome()
  await user.click(screen.getByRole('button', { name: 'Take me there' }))
  act(() => simulateIonBackEvent())
  await hasGone()
  answer()
  await waitFor(() => expect(backend.control.getReceived('TrackClientActionMutation')).toHaveLength(1))
  expect(screen.getByText('/activity-center')).toBeTruthy()
})

it('says when the group can’t be joined, and does not offer it again', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user, ada } = open()
  backend.control.answer('JoinClubMutation', { status: 503 })
  await findWelcome()
  await user.click(screen.getByRole('button', { name: 'Take me there' }))
  await hasGone()
  await screen.findByText('Sorry, something went wrong.')
  expect(screen.getByText('/activity-center')).toBeTruthy()
  await waitFor(() => expect(ada.interactionHistory).toHaveProperty('onboarding-official-club-mrl'))
})

it('is not offered where it is switched off', async () => {
  const { backend } = open(true)
  await screen.findByText('/activity-center')
  expect(backend.control.getReceived('OfficialClubWelcome_Query')).toEqual([])
})
