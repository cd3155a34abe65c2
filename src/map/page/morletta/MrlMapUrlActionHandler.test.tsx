import { waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { encodeActionData } from '@/core/navigation/url-actions/actionData'
import { TeamUpContext } from '@/raids/team-up/TeamUpContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { MapOfChannel, START } from '../root/MapOfChannel.testing'

it.each([
  ['team-up', {}, false, []],
  ['team-up, even on a map with filters', {}, true, []],
  ['the raid of a gym to host', { raidToHostMapObjectId: 'gym' }, true, ['gym']],
  ['team-up if the raid can’t be read', { raidToHostMapObjectId: 7 }, false, []],
])('a link leads to %s, without waiting for the map', async (_, data, hasFilters, gyms) => {
  for (const size of ['clientWidth', 'clientHeight'] as const)
    vi.spyOn(HTMLElement.prototype, size, 'get').mockReturnValue(400)
  const [showTeamUp, showTeamUpWithIntentToHostRaid] = [vi.fn(), vi.fn()]
  const path = `/map?lat=${START.lat}&lng=${START.lng}&z=15&action=showTeamUp&actionData=${encodeActionData(data)}`
  renderWithBackend(
    <FeatureFlagContext
      value={{ hasFeatureFlag: (flag) => hasFilters && flag === FeatureFlag.MRL_MAP_FILTERS }}
    >
      <TeamUpContext
        value={{
          isTeamUpOpen: false,
          initialRaidToHostMapObjectId: null,
          showTeamUp,
          showTeamUpWithIntentToHostRaid,
          hideTeamUp: () => {},
        }}
      >
        <MapOfChannel path={path} />
      </TeamUpContext>
    </FeatureFlagContext>,
  )
  const [expected, other] = gyms.length
    ? [showTeamUpWithIntentToHostRaid, showTeamUp]
    : [showTeamUp, showTeamUpWithIntentToHostRaid]
  await waitFor(() => expect(expected.mock.calls).toEqual([gyms]))
  expect(other).not.toHaveBeenCalled()
})
