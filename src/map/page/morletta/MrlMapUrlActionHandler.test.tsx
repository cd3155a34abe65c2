import { waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { encodeActionData } from '@/core/navigation/url-actions/actionData'
import { TeamUpContext } from '@/raids/team-up/TeamUpContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { MapOfChannel, START } from '../root/MapOfChannel.testing'

it.each([
  ['team-up', {}, false, []],
  ['team-up, even on a map with filters', {}, true, []],
  ['the raid of a gym to host', { raidToHostMapObjectId: 'gym' }, true, ['gym']],
  ['team-up if the raid can’t be read', { raidToHostMapObjectId: 7 }, false, []],
])('a link leads to %s', async (_, data, hasFilters, gyms) => {
  simulateMapScript()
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
