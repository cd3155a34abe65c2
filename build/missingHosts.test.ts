// @vitest-environment node
import { expect, it } from 'vitest'
import { findMissingHosts } from './missingHosts'

it('names the hosts that a release would look for on the phone itself', () => {
  const { QUILLMAR_APP_SHORT_LINK_URL, QUILLMAR_APP_STATIC_ASSETS_BASE_URL, ...settings } =
    process.env as Record<string, string>
  expect(findMissingHosts({ ...settings, QUILLMAR_APP_ID_PORTAL_URL: 'https://account.example' })).toEqual([
    'QUILLMAR_APP_STATIC_ASSETS_BASE_URL',
    'QUILLMAR_APP_SHORT_LINK_URL',
  ])
})
