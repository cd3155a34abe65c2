import { expect, it, vi } from 'vitest'

it.each([
  ['https://quillmar.example/a.zip', true],
  ['https://cdn.eu.quillmar.example/a.zip#checksum=1', true],
  ['http://quillmar.example/a.zip', false],
  ['https://notquillmar.example/a.zip', false],
  ['https://quillmar.example@elsewhere.example/a.zip', false],
  ['https://quillmar.example.elsewhere.example/a.zip', false],
])('a bundle may come from %s: %s', async (url, isAllowed) => {
  const { isAllowedBundleUrl } = await import('./isAllowedBundleUrl')
  expect(isAllowedBundleUrl(url)).toBe(isAllowed)
})

it('no bundle may come where the build names no domain', async () => {
  vi.resetModules()
  vi.stubEnv('QUILLMAR_APP_BUNDLE_DOMAINS', '')
  const { isAllowedBundleUrl } = await import('./isAllowedBundleUrl')
  expect(isAllowedBundleUrl('https://elsewhere.example./a.zip')).toBe(false)
})
