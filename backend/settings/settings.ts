import type { Subject } from '../subject'

const DAY_MS = 86_400_000

/** What every client reads before anybody signs in. */
const createStandaloneSettings = () => ({
  /** Feature flags for those who are not signed in. */
  exposedFeatureFlags: {} as Record<string, boolean>,
  /** Older phone apps must be updated. */
  minFrontendVersion: '1.0.0',
  tosUpdateTime: new Date(Date.now() - 90 * DAY_MS).toISOString(),
  privacyPolicyUpdateTime: new Date(Date.now() - 90 * DAY_MS).toISOString(),
  tosUpdateMessageKey: 'TOS_UPDATE_MESSAGE',
  privacyPolicyUpdateMessageKey: 'PRIVACY_POLICY_UPDATE_MESSAGE',
})

export const settings: Subject<{ standalone: ReturnType<typeof createStandaloneSettings> }> = {
  createData: () => ({ standalone: createStandaloneSettings() }),
  routes: {
    '/config/standalone_settings.json': (_request, { settings }) => Response.json(settings.standalone),
  },
}
