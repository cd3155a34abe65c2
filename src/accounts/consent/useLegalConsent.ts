import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useStandaloneSettings } from '@/core/settings/StandaloneSettingsContext'
import { OnboardingStore } from '@/core/storage/OnboardingStore'

/** Never before the time of publication: with a slow clock, people would otherwise be asked again at every start. */
const getAcceptanceTime = (publishedAt: Date): string =>
  new Date(Math.max(Date.now(), publishedAt.getTime() || 0)).toISOString()

/** Remembers on this device what the person has agreed to, and tells analytics. */
export function useLegalConsent() {
  const { trackClientAction } = useAnalytics()
  const { tosUpdateTime, privacyPolicyUpdateTime } = useStandaloneSettings()
  return {
    acceptTerms() {
      OnboardingStore.set('acceptedTOS', true)
      OnboardingStore.set('tosLastAcceptedTime', getAcceptanceTime(tosUpdateTime))
      void trackClientAction('AcceptTOS', { tosUpdateTimestampMs: tosUpdateTime.getTime() })
    },
    acceptPrivacyPolicy() {
      OnboardingStore.set('seenPrivacyPolicy', true)
      OnboardingStore.set('privacyPolicyLastAcceptedTime', getAcceptanceTime(privacyPolicyUpdateTime))
      void trackClientAction('AcceptPrivacyPolicy', {
        privacyPolicyUpdateTimestampMs: privacyPolicyUpdateTime.getTime(),
      })
    },
  }
}
