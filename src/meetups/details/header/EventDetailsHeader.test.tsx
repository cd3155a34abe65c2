import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { BrowserRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { EventDetailsHeader } from './EventDetailsHeader'

const MEETUP = { eventName: 'Harbour walk', creator: { id: 'bruno', displayName: 'Bruno Okafor' } }
const { MRL_COMMUNITY_LEADER, MRL_COMMUNITY_AMBASSADOR } = FeatureFlag
const BOTH_MARKS = ['MARKED_CA_EVENT', 'MARKED_CL_EVENT']

it.each<[string[], string[], FeatureFlag[]]>([
  [['Hosted by a Community Leader'], BOTH_MARKS, [MRL_COMMUNITY_LEADER, MRL_COMMUNITY_AMBASSADOR]],
  [['Hosted by a Community Ambassador'], BOTH_MARKS, [MRL_COMMUNITY_AMBASSADOR]],
  [['Hosted by Play! Morlet'], [...BOTH_MARKS, 'MARKED_PLAY_MORLET_EVENT'], []],
  [[], BOTH_MARKS, []],
])('shows the ribbons %j', (texts, eventBadges, flags) => {
  render(
    <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.includes(flag) }}>
      <EventDetailsHeader {...MEETUP} eventBadges={eventBadges} />
    </FeatureFlagContext>,
    { wrapper: BrowserRouter },
  )
  expect(screen.queryAllByText(/^Hosted by/).map(({ textContent }) => textContent)).toEqual(texts)
})

it('leads to the group, unless the page around the meetup keeps the person there', async () => {
  history.replaceState(null, '', '/activity-center?game=MRL')
  const onBeforeAction = vi.fn(() => true).mockReturnValueOnce(false)
  const onRouteToClub = vi.fn()
  const club = { id: 'harbour-hunters', name: 'Harbour Hunters' }
  render(
    <EventDetailsHeader
      {...MEETUP}
      club={club}
      onBeforeAction={onBeforeAction}
      onRouteToClub={onRouteToClub}
    />,
    { wrapper: BrowserRouter },
  )
  const group = screen.getByRole('button', { name: /Harbour Hunters/ })
  await userEvent.click(group)
  expect([location.pathname, onRouteToClub.mock.calls.length]).toEqual(['/activity-center', 0])
  await userEvent.click(group)
  expect([location.pathname, onRouteToClub.mock.calls.length]).toEqual(['/clubs', 1])
  expect(Object.fromEntries(new URLSearchParams(location.search))).toEqual({ clubId: club.id, game: 'MRL' })
})
