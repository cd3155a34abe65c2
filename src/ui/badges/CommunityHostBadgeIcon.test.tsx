import { render } from '@testing-library/react'
import { expect, it } from 'vitest'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { CommunityHostBadgeIcon } from './CommunityHostBadgeIcon'

it.each([
  ['event', ['MARKED_CA_EVENT', 'MARKED_CL_EVENT'], 'cl-badge'],
  ['event', ['MARKED_CA_EVENT'], 'purple'],
  ['event', ['MARKED_PLAY_MORLET_EVENT'], null],
  ['group', ['MARKED_PLAY_MORLET_CLUB'], 'orvenda-orange'],
  ['group', null, null],
] as const)('a badge of the %s marked %j has the colour %s', (entityType, badgeGrants, color) => {
  const { container } = render(
    <FeatureFlagContext value={{ hasFeatureFlag: () => true }}>
      <CommunityHostBadgeIcon entityType={entityType} badgeGrants={badgeGrants} spacerWidth={4} />
    </FeatureFlagContext>,
  )
  if (color) expect(container.querySelector('svg')?.getAttribute('style')).toContain(`var(--color-${color})`)
  else expect(container.innerHTML).toBe('')
})
