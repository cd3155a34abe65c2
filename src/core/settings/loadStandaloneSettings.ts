import { once } from 'es-toolkit'
import { AppConfig } from '../config/AppConfig'
import { TimeMs } from '../time/TimeMs'
import { timeout } from '../time/timeout'
import { type StandaloneSettings, UNKNOWN_SETTINGS } from './StandaloneSettingsContext'

const ADDRESS = `${AppConfig.get('QUILLMAR_APP_GLOBAL_CONFIG_BASE_URL')}/standalone_settings.json`

/** Lower than the version of every app, so that nobody has to update. */
const LOWEST_VERSION = '0.0.0'

interface SettingsFile
  extends Partial<Omit<StandaloneSettings, 'tosUpdateTime' | 'privacyPolicyUpdateTime'>> {
  /** Times are ISO text or milliseconds. */
  tosUpdateTime?: string | number
  privacyPolicyUpdateTime?: string | number
}

const parse = (text: string): SettingsFile => {
  try {
    return JSON.parse(text)
  } catch {
    return {}
  }
}

const toTime = (time: string | number | undefined): Date => new Date(time ?? Number.NaN)

/** Uses plain `fetch` rather than the app's HTTP client: the file's host must not learn who is asking. */
async function load(): Promise<StandaloneSettings> {
  const response = await fetch(ADDRESS)
  if (!response.ok) throw new Error(`The settings' host answers ${response.status}`)
  // A file that contains only `null` fails here, too.
  const { exposedFeatureFlags, minFrontendVersion, ...file } = parse(await response.text())
  return {
    exposedFeatureFlags: exposedFeatureFlags || {},
    minFrontendVersion: minFrontendVersion || LOWEST_VERSION,
    tosUpdateTime: toTime(file.tosUpdateTime),
    privacyPolicyUpdateTime: toTime(file.privacyPolicyUpdateTime),
    tosUpdateMessageKey: file.tosUpdateMessageKey || '',
    privacyPolicyUpdateMessageKey: file.privacyPolicyUpdateMessageKey || '',
  }
}

/** Loads the settings once per page. Without an answer within 2 seconds, no terms are new and no app is too old. */
export const loadStandaloneSettings = once(() =>
  Promise.race([load(), timeout(2 * TimeMs.SECOND, 'standalone settings')]).catch(() => ({
    ...UNKNOWN_SETTINGS,
    minFrontendVersion: LOWEST_VERSION,
  })),
)
