import { waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../../backend/simulated/game/installSimulatedGame'
import { simulateViewport } from '../../../../testing/simulateViewport'

const bringIntoView = simulateViewport()

beforeEach(() => {
  vi.resetModules()
})
afterEach(() => window.simulatedGame?.remove())

const createPlayers = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    id: `player-${index}`,
    displayName: 'Ada',
    grhPlayerId: `player-${index}@game`,
    grhPlayerDisplayInfo: { displayName: 'Nightjar' },
  }))

async function open(InteropVersion: number) {
  const game = installSimulatedGame(window, 'GRIMH', { clientInfo: { InteropVersion } })
  const { renderWithBackend } = await import('../../../../testing/renderWithBackend')
  const { PlayersProvider } = await import('./PlayersProvider')
  const { PersonAvatar } = await import('@/ui/people/PersonAvatar')
  const { MembersAvatar } = await import('@/ui/people/MembersAvatar')
  const draw = (avatar: ReactNode) => renderWithBackend(<PlayersProvider>{avatar}</PlayersProvider>).container
  return { game, draw, PersonAvatar, MembersAvatar }
}

const findCharacters = (area: Element) =>
  Array.from(area.querySelectorAll<HTMLElement>('[style*="background-size"]'), ({ style }) => style)

it.each([
  // players, avatar's size, the game's version, size of the pictures, width of each part
  [1, 64, 8, '64px', ''],
  [1, 64, 7, '320px', ''],
  [1, 24, 4, '120px', ''],
  [2, 56, 8, '56px', '27px'],
  [2, 56, 7, '280px', '27px'],
  [3, 64, 8, '35.2px', '31px'],
  [3, 64, 7, '200px', '31px'],
])('draws %i in an avatar of %i px, by version %i, at %s', async (count, size, version, expected, width) => {
  const { draw, PersonAvatar, MembersAvatar } = await open(version)
  const players = createPlayers(count)
  const avatar = draw(
    count === 1 ? (
      <PersonAvatar person={players[0]!} size={size} />
    ) : (
      <MembersAvatar members={players} size={size} />
    ),
  )
  expect(findCharacters(avatar)).toEqual([])
  await bringIntoView(avatar)
  await waitFor(() => expect(findCharacters(avatar)).toHaveLength(count))
  for (const style of findCharacters(avatar)) {
    expect(style.backgroundSize).toBe(expected)
    expect(style.width).toBe(width)
  }
})

it('shows letters until the game answers, and asks it whenever the avatar comes into view', async () => {
  const { game, draw, PersonAvatar } = await open(8)
  game.answer('getAvatarImage', { data: {} })
  const avatar = draw(<PersonAvatar person={createPlayers(1)[0]!} size={40} />)
  await bringIntoView(avatar)
  await waitFor(() => expect(game.calls.at(-1)?.accepted).toEqual([false]))
  // The initial of the name in the game, and on the badge that of the name in the app.
  expect(avatar.textContent).toBe('NA')

  game.answer('getAvatarImage')
  await bringIntoView(avatar, false)
  await bringIntoView(avatar)
  await waitFor(() => expect(avatar.textContent).toBe('A'))
  const asked = game.calls.length
  await bringIntoView(avatar)
  await new Promise((passed) => setTimeout(passed, 600))
  expect(game.calls).toHaveLength(asked)
})

it('shows no badges of other games', async () => {
  const { draw } = await open(8)
  const { FeatureFlagContext } = await import('@/core/flags/FeatureFlagContext')
  const { UserCommunityBadge } = await import('@/ui/badges/UserCommunityBadge')
  const hasBadge = (alias: string) => {
    const area = draw(
      <FeatureFlagContext value={{ hasFeatureFlag: () => true }}>
        <UserCommunityBadge badges={[{ alias }]} />
      </FeatureFlagContext>,
    )
    return area.querySelector('svg, img') !== null
  }
  expect(hasBadge('MRL_COMMUNITY_AMBASSADOR')).toBe(false)
  expect(hasBadge('GRIMH_COMMUNITY_AMBASSADOR')).toBe(true)
})
