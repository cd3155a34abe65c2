import { useEffect, useEffectEvent } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { isStandalone } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { readBackgroundLocationPermission } from '@/location/background/readBackgroundLocationPermission'

/** Reports at each start whether the phone app may use the location in the background. */
export function StartupTelemetryReporter() {
  const { trackClientAction } = useAnalytics()
  const report = useEffectEvent(async () => {
    try {
      const permission = await readBackgroundLocationPermission()
      trackClientAction('StartupTelemetry', { backgroundLocationEnabled: permission === 'granted' })
    } catch (error) {
      logError('checkPermissions', 'report', 'StartupTelemetryReporter', error)
    }
  })
  useEffect(() => {
    if (isStandalone) report()
  }, [])
  return null
}
