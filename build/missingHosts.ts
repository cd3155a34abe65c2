import type { Plugin } from 'vite'
import { DEVELOPMENT } from '../src/core/config/AppConfig.ts'

/** Without this one, the addresses of pictures begin with a slash. */
const PICTURES = 'QUILLMAR_APP_STATIC_ASSETS_BASE_URL'

/**
 * The hosts without a setting. The app uses the host of its own pages instead, which in the phone app is `localhost`.
 */
export const findMissingHosts = (settings: Record<string, string>): string[] =>
  Object.entries(DEVELOPMENT).flatMap(([key, value]) =>
    (value.includes('origin}') || key === PICTURES) && !settings[key] ? key : [],
  )

/** Warns about them when a release is built. */
export const missingHosts = (): Plugin => ({
  name: 'missing-hosts',
  apply: (_, { command, mode }) => command === 'build' && mode === 'production',
  configResolved({ env, logger }) {
    const missing = findMissingHosts(env).join(', ')
    if (missing) logger.warn(`The phone app will look for these hosts on the phone itself: ${missing}`)
  },
})
