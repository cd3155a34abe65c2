import { createContext, useContext } from 'react'

/** What every client reads before anybody signs in. */
export interface StandaloneSettings {
  /** Feature flags for those who are not signed in. */
  exposedFeatureFlags: Record<string, unknown>
  /** The oldest phone app that still works. Empty until the settings are known. */
  minFrontendVersion: string
  /** When the terms last changed. An invalid date if the settings don't say, so that every comparison is false. */
  tosUpdateTime: Date
  privacyPolicyUpdateTime: Date
  /** The keys of the texts that announce the change. */
  tosUpdateMessageKey: string
  privacyPolicyUpdateMessageKey: string
}

export const UNKNOWN_SETTINGS: StandaloneSettings = {
  exposedFeatureFlags: {},
  minFrontendVersion: '',
  tosUpdateTime: new Date(0),
  privacyPolicyUpdateTime: new Date(0),
  tosUpdateMessageKey: '',
  privacyPolicyUpdateMessageKey: '',
}

export const StandaloneSettingsContext = createContext(UNKNOWN_SETTINGS)

export const useStandaloneSettings = (): StandaloneSettings => useContext(StandaloneSettingsContext)
