import { useEffect, useEffectEvent } from 'react'
import { useCoachmarkIntent } from '@/accounts/hints/CoachmarkIntentContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { getActivityCenterPath } from '@/core/navigation/routes/activityCenterPaths'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { useRouter } from '@/core/navigation/useRouter'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { applyThemeFromUrlOrStore } from '@/ui/themes/applyThemeFromUrlOrStore'
import { removeThemeClasses } from '@/ui/themes/themes'

/** Runs once when the app opens. It has to come before the pages, which may change the address. */
export function AppStartEffects() {
  const { location, navigate } = useRouter()
  const { hasFeatureFlag } = useFeatureFlags()
  const { pendingAction } = useUrlAction()
  const { setHasCoachmarkBlockingIntent } = useCoachmarkIntent()

  const start = useEffectEvent(() => {
    if (!OnboardingStore.get('timeAppFirstLoaded')) OnboardingStore.set('timeAppFirstLoaded', Date.now())
    applyThemeFromUrlOrStore()
    const isOnMap = location.pathname === ActivityCenterRoutes.deprecatedMap
    setHasCoachmarkBlockingIntent(isOnMap && pendingAction?.actionName === UrlAction.SHOW_CREATE_POST)
    if (isEmbeddedInMrl && isOnMap && hasFeatureFlag(FeatureFlag.MRL_EMBED_TEMPORARY_AC_REDIRECT)) {
      navigate(getActivityCenterPath(), { replace: true })
    }
  })
  useEffect(() => {
    start()
    return removeThemeClasses
  }, [])
  return null
}
