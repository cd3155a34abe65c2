import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { NotificationLevel } from '@/notifications/levels/NotificationLevel'

/** The levels that somebody can choose for a group. Not everybody can be notified of all messages. */
export function useOfferedLevels(): readonly NotificationLevel[] {
  const { hasFeatureFlag } = useFeatureFlags()
  const { ALL, MENTIONS, NONE } = NotificationLevel
  return hasFeatureFlag(FeatureFlag.ALL_MESSAGES_NOTIFICATIONS) ? [ALL, MENTIONS, NONE] : [MENTIONS, NONE]
}
