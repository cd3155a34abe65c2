import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../../backend/simulated/game/installSimulatedGame'

beforeEach(() => {
  vi.resetModules()
})
afterEach(() => {
  vi.useRealTimers()
  window.simulatedGame?.remove()
})

/** Returns a function that fetches players' characters, and tells which of them the game was asked for. */
async function start(InteropVersion = 8) {
  const game = installSimulatedGame(window, 'GRIMH', { clientInfo: { InteropVersion } })
  const { createGraphQLEnvironment } = await import('@/core/graphql/createGraphQLEnvironment')
  const { fetchCharacter } = await import('./fetchCharacter')
  // The cache has already taken the real `performance`, so that has to follow the fake clock.
  vi.spyOn(performance, 'now').mockImplementation(() => Date.now())
  vi.useFakeTimers()
  const environment = createGraphQLEnvironment('graphql')
  environment.commitUpdate((store) => {
    store.getRoot().setLinkedRecord(store.create('mila', 'User'), 'me')
  })
  const fetch = async (...players: string[]) => {
    game.calls.length = 0
    const people = players.map((player) => ({ id: player, grhPlayerId: player && `${player}@game` }))
    const answers = Promise.all(people.map((person) => fetchCharacter(environment, person)))
    await vi.advanceTimersByTimeAsync(30_000)
    return {
      characters: await answers,
      asked: game.calls.map(({ parameters }) => parameters.playerId ?? 'me'),
    }
  }
  return { game, fetch }
}

it('asks the game once for everybody who shows the same player, and never for somebody who does not play', async () => {
  const { game, fetch } = await start()
  const { characters, asked } = await fetch('ada', 'a/b', 'ada', 'mila', '')
  expect(asked).toEqual(['ada@game', 'a/b@game', 'me'])
  expect(game.calls.at(-1)!.parameters).toEqual({ isMe: 'true', avatarIconType: 'Bust' })
  expect(new Set(characters).size, 'two players look alike').toBe(4)
  expect(characters[2]).toBe(characters[0])
  expect(characters[4]).toBe('')
})

it('remembers twelve players for five minutes', async () => {
  const { fetch } = await start()
  const many = Array.from({ length: 12 }, (_, index) => `player-${index}`)
  await fetch(...many)
  expect((await fetch(...many)).asked).toEqual([])
  await fetch('one-more')
  expect((await fetch('player-0')).asked).toEqual(['player-0@game'])
  await vi.advanceTimersByTimeAsync(241_000)
  expect((await fetch('player-0')).asked).toEqual([])
  expect((await fetch('player-0')).asked).toEqual(['player-0@game'])
})

it.each([
  ['has no characters yet', 3, undefined, []],
  ['answers nothing', 8, { never: true }, ['ada@game']],
  ['answers without a picture', 8, { data: {} }, ['ada@game']],
  ['answers something else', 8, { data: { imageDataUrl: 7 } }, ['ada@game']],
])('does not complain if the game %s, and asks again', async (_, version, answer, expected) => {
  const report = vi.spyOn(console, 'error')
  const { game, fetch } = await start(version)
  game.answer('getAvatarImage', answer)
  for (let times = 0; times < 2; times++)
    expect(await fetch('ada', 'ada')).toEqual({ characters: ['', ''], asked: expected })
  expect(report).not.toHaveBeenCalled()
})

it('reports a failure of the game once', async () => {
  const report = vi.spyOn(console, 'error').mockReturnValue()
  const { game, fetch } = await start()
  game.answer('getAvatarImage', { error: 'The wardrobe is locked' })
  expect((await fetch('ada', 'ada')).characters).toEqual(['', ''])
  expect(report).toHaveBeenCalledExactlyOnceWith('The wardrobe is locked')
})
