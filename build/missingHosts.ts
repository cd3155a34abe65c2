import type { Plugin } from 'vite'
import { DEVELOPMENT } from '../src/core/config/AppConfig.ts'

/** The hosts without a setting. The app takes that of its own pages for them, which in the phone app is `localhost`. */
export const findMissingHosts = (settings: Record<string, string>): string[] =>
  Object.entries(DEVELOPMENT).flatMap(([key, value]) =>
    value.includes('origin}') && !settings[key] ? key : [],
  )

/** Names them when a release is built. */
export const missingHosts = (): Plugin => ({
  name: 'missing-hosts',
  apply: (_, { command, mode }) => command === 'build' && mode === 'production',
  configResolved({ env, logger }) {
    const missing = findMissingHosts(env).join(', ')
    if (missing) logger.warn(`The phone app will look for these hosts on the phone itself: ${missing}`)
  },
})
