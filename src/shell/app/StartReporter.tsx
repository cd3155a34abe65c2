import { useEffect, useEffectEvent } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { useRouter } from '@/core/navigation/useRouter'
import { maskAddress } from '@/core/reporting/maskAddress'

/** Reports the address at which a signed-in person opened the app. */
export function StartReporter() {
  const { trackClientAction } = useAnalytics()
  const { pathname, search } = useRouter().location
  const { pendingAction } = useUrlAction()

  const report = useEffectEvent(() => {
    trackClientAction('StartQuillmar', {
      pathname,
      search: maskAddress(search),
      action: pendingAction?.actionName ?? '',
    })
  })
  useEffect(() => report(), [])
  return null
}
