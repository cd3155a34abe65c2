import { useEffect, useEffectEvent } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useToast } from '@/ui/toasts/ToastContext'
import { useEventRenderer } from '../actions/EventRendererContext'
import type { MeetupDialogProps } from '../actions/MeetupDialogProps'
import { MeetupWebStoreBanner } from './MeetupWebStoreBanner'
import { shouldShowMrlWebStoreCTA } from './shouldShowMrlWebStoreCTA'
import { markWebStoreToastShown, wasWebStoreToastShownWithinWeek } from './TimestampStore'

/** Renders nothing: it shows a toast about the web store if that is due. `reason` is the entry point for analytics. */
export function WebStoreToast({ close, onDidDismiss, reason: entryPoint }: MeetupDialogProps) {
  const { event } = useEventRenderer()
  const { hasFeatureFlag } = useFeatureFlags()
  const { showMessageToast } = useToast()
  const { trackClientAction } = useAnalytics()

  const tell = useEffectEvent(async () => {
    const isTooSoon = () =>
      hasFeatureFlag(FeatureFlag.ONE_WEBSTORE_TOAST_PER_WEEK) && wasWebStoreToastShownWithinWeek()
    if ((await shouldShowMrlWebStoreCTA(hasFeatureFlag, event.game)) && !isTooSoon()) {
      markWebStoreToastShown()
      showMessageToast({
        renderCustomContent: () => (
          <MeetupWebStoreBanner
            onClickWebStoreLink={() =>
              trackClientAction('MeetupWebStoreClick', { eventId: event.id, entryPoint })
            }
          />
        ),
      })
    }
    close()
    onDidDismiss()
  })
  useEffect(() => void tell(), [])
  return null
}
