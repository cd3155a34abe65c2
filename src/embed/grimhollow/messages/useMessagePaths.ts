import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { ExperienceGrhMessagesRoutes } from '@/core/navigation/routes/routePatterns'

const { recentMessages, requests, chat } = ExperienceGrhMessagesRoutes

const WITHOUT_LIST = [requests, chat]
const ALL = [recentMessages, ...WITHOUT_LIST]
const NONE: string[] = []

/** The paths of the player's messages. Some players have no list, only the conversations that the game opens. */
export function useMessagePaths(): readonly string[] {
  const { hasFeatureFlag } = useFeatureFlags()
  if (!hasFeatureFlag(FeatureFlag.GRH_EXPERIENCE_THEMED_DMS)) return NONE
  return hasFeatureFlag(FeatureFlag.GRH_EXPERIENCE_GROUP_DMS) ? ALL : WITHOUT_LIST
}
