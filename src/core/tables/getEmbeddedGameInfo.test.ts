import { expect, it, vi } from 'vitest'

it.each([
  ['a game', { __QUILLMAR_APP_INTEROP__: {} }, 'grimh', 'Grimhollow'],
  ['a game without an entry', { __QUILLMAR_APP_INTEROP__: {} }, 'sample', undefined],
  ['a browser', {}, 'grimh', undefined],
])('knows which game the page runs in: %s', async (_, bridge, Game, name) => {
  for (const [global, value] of Object.entries(bridge)) vi.stubGlobal(global, value)
  localStorage.setItem('QUILLMAR_WEB_INTEROP_EMBEDDED_INFO', JSON.stringify({ Game }))
  vi.resetModules()
  const { getEmbeddedGameInfo } = await import('./getEmbeddedGameInfo')
  expect(getEmbeddedGameInfo()?.gameName).toBe(name)
})
