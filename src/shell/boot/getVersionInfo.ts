import type { VersionInfo } from '@/core/device/VersionInfoContext'
import { isWebOrEmbedded } from '@/core/platform/platform'
import type { StandaloneSettings } from '@/core/settings/StandaloneSettingsContext'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { isLowerVersion } from './isLowerVersion'

/** What may keep people out of the phone app, whether or not they are signed in. */
export interface VersionGateInfo {
  outOfDate: boolean
  /** False until both the app's version and the oldest supported one are known. */
  hasRequiredVersionInfo: boolean
  needsToViewUpdatedTOS: boolean
  needsToViewUpdatedPrivacyPolicy: boolean
}

/** Whether the person has only agreed to an earlier version of a text. If no time is stored, they agreed long ago. */
const isOutdated = (hasAgreed: boolean | undefined, time: string | null | undefined, updateTime: Date) =>
  Boolean(hasAgreed) && new Date(time ?? 0) < updateTime

export function getVersionInfo(
  { appVersion, isLoaded }: VersionInfo,
  { minFrontendVersion, tosUpdateTime, privacyPolicyUpdateTime }: StandaloneSettings,
): VersionGateInfo {
  if (isWebOrEmbedded) {
    return {
      outOfDate: false,
      hasRequiredVersionInfo: true,
      needsToViewUpdatedTOS: false,
      needsToViewUpdatedPrivacyPolicy: false,
    }
  }
  const hasRequiredVersionInfo = isLoaded && minFrontendVersion !== ''
  return {
    // A phone that can't tell its version may use the app.
    outOfDate: hasRequiredVersionInfo && appVersion !== '' && isLowerVersion(appVersion, minFrontendVersion),
    hasRequiredVersionInfo,
    needsToViewUpdatedTOS: isOutdated(
      OnboardingStore.get('acceptedTOS'),
      OnboardingStore.get('tosLastAcceptedTime'),
      tosUpdateTime,
    ),
    needsToViewUpdatedPrivacyPolicy: isOutdated(
      OnboardingStore.get('seenPrivacyPolicy'),
      OnboardingStore.get('privacyPolicyLastAcceptedTime'),
      privacyPolicyUpdateTime,
    ),
  }
}
