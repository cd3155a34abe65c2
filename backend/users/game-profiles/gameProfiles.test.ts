// @vitest-environment node
import { expect, it } from 'vitest'
import { CLIENT_INFO_HEADER } from '../../../src/core/http/headers'
import { createBackend } from '../../createBackend'
import { sendOperation } from '../../graphql/sendOperation'

it('knows people who come from a game as its players', async () => {
  const backend = createBackend()
  const readGames = async (Game: string) => {
    const headers = { [CLIENT_INFO_HEADER]: JSON.stringify({ Game }) }
    const { data } = await sendOperation(
      backend,
      '{ me { gameProfiles { game } } }',
      {},
      { as: 'ada', headers },
    )
    return data.me.gameProfiles.map(({ game }: { game: string }) => game)
  }
  expect(await readGames('QUILLMAR')).toEqual(['MRL'])
  expect(await readGames('GRIMH')).toEqual(['MRL', 'GRIMH'])
  expect(await readGames('GRIMH')).toEqual(['MRL', 'GRIMH'])
})

it.each([
  ['cleo', ['MRL', 'GRIMH', 'TUMBRIK']],
  ['greta', ['MRL', 'GRIMH']],
  ['bruno', ['MRL']],
])('tells %s of the profiles that Cleo shows them', async (as, games) => {
  const backend = createBackend()
  backend.control.changePerson('cleo', { friendIds: ['greta'] })
  const query = '{ userById(id: "cleo") { gameProfiles { game } grhPlayerId } }'
  const { data } = await sendOperation(backend, query, {}, { as })
  expect(data.userById).toEqual({
    gameProfiles: games.map((game) => ({ game })),
    grhPlayerId: games.includes('GRIMH') ? 'cleo@grimhollow' : null,
  })
})
