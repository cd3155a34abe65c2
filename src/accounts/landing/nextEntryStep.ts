import type { OnboardingStore } from '@/core/storage/OnboardingStore'

/** What can stand between a person on the landing page and the app. Each is a dialog. */
export type EntryStep = 'birthday' | 'legal' | 'sharedLogin' | 'authentication'

type Onboarding = ReturnType<typeof OnboardingStore.getStore>

/** The next dialog, according to what this device remembers about the person. Minors never get past the birthday. */
export function nextEntryStep(known: Onboarding, hasSharedLogin = false): EntryStep {
  if (!known?.initialLaunchBirthday || known.isMinor) return 'birthday'
  if (!known.acceptedTOS || !known.seenPrivacyPolicy) return 'legal'
  return hasSharedLogin ? 'sharedLogin' : 'authentication'
}
