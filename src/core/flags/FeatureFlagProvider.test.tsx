import { render, screen } from '@testing-library/react'
import { memo } from 'react'
import { expect, it, vi } from 'vitest'
import { FeatureFlag } from './FeatureFlag'
import { useFeatureFlags } from './FeatureFlagContext'
import { FeatureFlagProvider } from './FeatureFlagProvider'

const onRender = vi.fn()

const Clubs = memo(() => {
  onRender()
  return useFeatureFlags().hasFeatureFlag(FeatureFlag.REORDER_CLUBS) ? 'In any order' : 'By name'
})

it.each([
  [{}, 'By name'],
  [{ reorder_clubs: false }, 'By name'],
  [{ reorder_clubs: 1 }, 'In any order'],
])('with the flags %o shows clubs "%s", whatever applies to everybody', (own, shown) => {
  const { container } = render(
    <FeatureFlagProvider featureFlags={{ reorder_clubs: true }}>
      <FeatureFlagProvider featureFlags={own}>
        <Clubs />
      </FeatureFlagProvider>
    </FeatureFlagProvider>,
  )
  expect(container.textContent).toBe(shown)
})

it('applies new flags at once, and re-renders nothing for the same ones', () => {
  const page = (featureFlags: object) => (
    <FeatureFlagProvider featureFlags={{ ...featureFlags }}>
      <Clubs />
    </FeatureFlagProvider>
  )
  const { rerender } = render(page({ reorder_clubs: true }))
  onRender.mockClear()
  rerender(page({ reorder_clubs: true }))
  expect(onRender).not.toHaveBeenCalled()
  rerender(page({}))
  expect(screen.getByText('By name')).toBeTruthy()
})
