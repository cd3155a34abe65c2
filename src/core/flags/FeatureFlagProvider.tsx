import { type ReactNode, useMemo } from 'react'
import { useStableValue } from '../state/useStableValue'
import { FeatureFlagContext } from './FeatureFlagContext'

interface Props {
  /** The flags by their keys. Those with a truthy value are switched on. */
  featureFlags: Record<string, unknown>
  children: ReactNode
}

/** Provides the feature flags to everything below. They replace all flags from a provider further up. */
export function FeatureFlagProvider({ featureFlags, children }: Props) {
  const known = useStableValue(featureFlags)
  const flags = useMemo(() => ({ hasFeatureFlag: (flag: string) => Boolean(known[flag]) }), [known])
  return <FeatureFlagContext value={flags}>{children}</FeatureFlagContext>
}
