import { createContext, useContext } from 'react'
import type { FeatureFlag } from './FeatureFlag'

export interface FeatureFlags {
  hasFeatureFlag(flag: FeatureFlag): boolean
}

export const FeatureFlagContext = createContext<FeatureFlags>({ hasFeatureFlag: () => false })

/** What is switched on for the person, or for everybody while nobody is signed in. */
export const useFeatureFlags = (): FeatureFlags => useContext(FeatureFlagContext)
