import { type ReactNode, useMemo } from 'react'
import { useStableValue } from '../state/useStableValue'
import { FeatureFlagContext } from './FeatureFlagContext'

interface Props {
  /** By their keys; what has a truthy value is switched on. */
  featureFlags: Record<string, unknown>
  children: ReactNode
}

/** Says what is switched on for everything below. Nothing is taken over from a provider further up. */
export function FeatureFlagProvider({ featureFlags, children }: Props) {
  const known = useStableValue(featureFlags)
  const flags = useMemo(() => ({ hasFeatureFlag: (flag: string) => Boolean(known[flag]) }), [known])
  return <FeatureFlagContext value={flags}>{children}</FeatureFlagContext>
}
