import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'

export function useIsTeamUpEnabled(): boolean {
  const { hasFeatureFlag } = useFeatureFlags()
  return (
    hasFeatureFlag(FeatureFlag.MRL_EXPERIMENT_ONE) &&
    hasFeatureFlag(FeatureFlag.MRL_EXPERIMENT_ONE_STANDALONE_BUTTON)
  )
}
