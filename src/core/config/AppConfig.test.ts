import { describe, expect, it, vi } from 'vitest'
import { AppConfig } from './AppConfig'

describe('a configuration value', () => {
  it('is the build setting, with the page’s origin filled in', () => {
    expect(AppConfig.get('QUILLMAR_APP_WWW_URL')).toBe(window.location.origin)
    expect(AppConfig.get('QUILLMAR_APP_PUSH_GATEWAY_URL')).toBe(
      `${window.location.origin.replace('http', 'ws')}/mf/ws`,
    )
  })

  it('falls back to the development table where the setting is missing or empty', () => {
    expect(AppConfig.get('QUILLMAR_APP_CUSTOM_URL_SCHEME')).toBe('quillmar://')
    vi.stubEnv('QUILLMAR_APP_ID_PORTAL_URL', '')
    expect(AppConfig.get('QUILLMAR_APP_ID_PORTAL_URL')).toBe(window.location.origin)
    vi.unstubAllEnvs()
  })

  it('is empty where neither table has one', () => {
    expect(AppConfig.get('QUILLMAR_APP_SENTRY_DSN_KEY')).toBe('')
    expect(AppConfig.get('NO_SUCH_KEY' as never)).toBeUndefined()
  })
})
