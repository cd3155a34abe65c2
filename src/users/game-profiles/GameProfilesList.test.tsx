import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { BadgeAlias } from '@/ui/badges/BadgeAlias'
import GameProfilesList from './GameProfilesList'
import { toGameProfileItems } from './gameProfileItems'

const player = (game: string, details: object) => ({
  id: `in-${game}`,
  game,
  codename: `${game} player`,
  displayName: '',
  faction: 'UNSET',
  visibility: 'EVERYONE',
  ...details,
})
const PROFILES = toGameProfileItems([
  player('MRL', {
    displayName: 'Ada',
    level: 3,
    faction: 'NOT_SPECIFIED',
    lastPlayedTimestampMs: Date.now(),
  }),
  null,
  player('GRIMH', { level: 12, faction: 'Ember', factionColor: 'red' }),
  player('TUMBRIK', { level: 0, lastPlayedTimestampMs: 0 }),
  player('A game to come', {}),
])
const readRows = () => screen.getAllByRole('listitem').map(({ textContent }) => textContent)

it('shows who the player is in each known game, and when they last played', () => {
  render(<GameProfilesList userAppItems={PROFILES} />)
  expect(screen.getByText('Games')).toBeTruthy()
  expect(readRows()).toEqual(['AdaLevel 3today', 'GRIMH playerHR 12|Ember', 'TUMBRIK player'])
  expect(screen.getAllByRole('img').map((logo) => logo.getAttribute('alt'))).toEqual([
    'Morletta',
    'Grimhollow',
    'Tumbrikka',
  ])
})

it('shows only the highest role that somebody has in a game', () => {
  const badges = Object.values(BadgeAlias).map((alias) => ({ alias }))
  const flags = ['MRL_COMMUNITY_LEADER', 'MRL_COMMUNITY_AMBASSADOR', 'GRH_COMMUNITY_AMBASSADOR'] as const
  render(
    <FeatureFlagProvider featureFlags={Object.fromEntries(flags.map((flag) => [FeatureFlag[flag], true]))}>
      <GameProfilesList userAppItems={PROFILES} badges={badges} renderCustomEndContent={() => null} />
    </FeatureFlagProvider>,
  )
  expect(readRows()).toEqual([
    'AdaLevel 3Community Leader',
    'GRIMH playerHR 12|EmberCommunity Ambassador',
    'TUMBRIK player',
  ])
})

it('explains on demand who can see the profiles', async () => {
  render(
    <GameProfilesList userAppItems={PROFILES} showVisibilityDetails renderCustomEndContent={() => null} />,
  )
  expect(screen.getByText('Visibility')).toBeTruthy()
  await userEvent.click(screen.getByRole('button', { name: 'Learn more' }))
  await userEvent.click(await screen.findByRole('button', { name: 'Close' }))
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
})
