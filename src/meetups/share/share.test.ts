import { expect, it } from 'vitest'
import { EXTERNAL_SHARE_URLS } from './externalShareUrls'
import { getShareSources } from './getShareSources'

it.each([
  ['everywhere', false, undefined, ['dm', 'club']],
  ['everywhere when no screen asks for less', false, [], ['dm', 'club']],
  ['in the order of the screen', false, ['club', 'friends', 'dm'], ['club', 'dm']],
  ['only into its group when it is private', true, undefined, ['club']],
  ['nowhere if the screen doesn’t offer its group', true, ['dm'], []],
])('shares a meetup %s', (_, isPrivate, overrides, sources) => {
  expect(getShareSources(isPrivate, overrides)).toEqual(sources)
})

it.each([
  ['WHATSAPP', 'https://whatsapp.example/', 'text'],
  ['LINE', 'https://line.example/lineit/share', 'url'],
  ['TELEGRAM', 'https://telegram.example/share/url', 'url'],
  ['SMS', 'sms:', 'body'],
] as const)('passes a link to %s as a single value', (target, address, key) => {
  const link = 'https://quillmar.example/e/7?a=1&phone=2#top'
  const url = new URL(EXTERNAL_SHARE_URLS[target](link))
  expect(url.href.split('?')[0]).toBe(address)
  expect([...url.searchParams]).toEqual([[key, link]])
})
