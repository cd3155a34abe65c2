import { useEffect, useEffectEvent } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { useRouter } from '@/core/navigation/useRouter'

/** Tells with which address a signed-in person has opened the app. */
export function StartReporter() {
  const { trackClientAction } = useAnalytics()
  const { pathname, search } = useRouter().location
  const { pendingAction } = useUrlAction()

  const report = useEffectEvent(() => {
    trackClientAction('StartQuillmar', { pathname, search, action: pendingAction?.actionName ?? '' })
  })
  useEffect(() => report(), [])
  return null
}
