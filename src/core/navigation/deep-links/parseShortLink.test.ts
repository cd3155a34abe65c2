import { expect, it, vi } from 'vitest'

it.each([
  ['{origin}/e/AbC_9-x', 'AbC_9-x', 'deterministic'],
  ['{origin}/e/AbC_9-x?utm_source=poster#top', 'AbC_9-x', 'deterministic'],
  ['{origin}/e/a/b', 'e/a/b', 'dynamic'],
  ['{origin}/picnic', 'picnic', 'dynamic'],
  ['{origin}/', undefined, undefined],
  ['{origin}/link/test?deep_link_sub1=cj1jbHVicw==', undefined, undefined],
  ['{origin}/public/meetup/7', undefined, undefined],
  ['https://elsewhere.example/e/7', undefined, undefined],
  ['{origin}.elsewhere.example/e/7', undefined, undefined],
  ['quillmar://e/7', undefined, undefined],
  ['nonsense', undefined, undefined],
])('reads the id of %s as %s', async (address, id, type) => {
  const { parseShortLink } = await import('./parseShortLink')
  const link = parseShortLink(address.replace('{origin}', window.location.origin))
  expect([link?.id, link?.type]).toEqual([id, type])
})

it.each(['', 'nonsense'])('recognises no short links if their configured address is %j', async (address) => {
  vi.resetModules()
  const { AppConfig } = await import('../../config/AppConfig')
  vi.spyOn(AppConfig, 'get').mockReturnValue(address)
  const { parseShortLink } = await import('./parseShortLink')
  expect(parseShortLink(`${window.location.origin}/e/7`)).toBeNull()
})
