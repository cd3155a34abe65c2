import { expect, it, vi } from 'vitest'

it.each([
  ['https://quillmar.example/a.zip', true],
  ['https://cdn.eu.quillmar.example/a.zip#checksum=1', true],
  ['http://quillmar.example/a.zip', false],
  ['https://notquillmar.example/a.zip', false],
  ['https://quillmar.example@elsewhere.example/a.zip', false],
  ['https://quillmar.example.elsewhere.example/a.zip', false],
])('lets a bundle come from %s: %s', async (url, isAllowed) => {
  const { isAllowedBundleUrl } = await import('./isAllowedBundleUrl')
  expect(isAllowedBundleUrl(url)).toBe(isAllowed)
})

it('lets no bundle come from anywhere if the build sets no domain', async () => {
  vi.resetModules()
  vi.stubEnv('QUILLMAR_APP_BUNDLE_DOMAINS', '')
  const { isAllowedBundleUrl } = await import('./isAllowedBundleUrl')
  expect(isAllowedBundleUrl('https://elsewhere.example./a.zip')).toBe(false)
})
