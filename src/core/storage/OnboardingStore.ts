import { BasePreferencesStorage } from './BasePreferencesStorage'

/** Times are ISO 8601 text, except for `timeAppFirstLoaded`, which is in milliseconds since 1970. */
interface OnboardingRecord {
  /** As entered at the age gate. */
  initialLaunchBirthday: string | null
  isMinor: boolean
  acceptedTOS: boolean
  tosLastAcceptedTime: string | null
  seenPrivacyPolicy: boolean
  privacyPolicyLastAcceptedTime: string | null
  showAddFriendConfirmation: boolean
  timeAppFirstLoaded: number
  seenLocationShareDisclaimer: boolean
  seenPushNotificationsPrompt: boolean
  seenBackgroundLocationPrompt: boolean
  /** The answer on Android versions without a system permission for this, where the app asks by itself. */
  allowBackgroundLocationAndroid9: boolean
  /** This and the next three are no longer read, but are part of every stored record. */
  seenOfficialGroupWelcome: boolean
  hidePrivacyOnMapDisclaimer: boolean
  showResetAccountDataSuccess: boolean
  accountResetData: { isAbusive: boolean }
}

/** What the user has seen and agreed to on this device. It is kept when they log out. */
export const OnboardingStore = new BasePreferencesStorage<OnboardingRecord>('OnboardingStore', {
  initialLaunchBirthday: null,
  isMinor: false,
  acceptedTOS: false,
  showAddFriendConfirmation: true,
  seenPrivacyPolicy: false,
  timeAppFirstLoaded: Date.now(),
  seenOfficialGroupWelcome: false,
  seenLocationShareDisclaimer: false,
  hidePrivacyOnMapDisclaimer: false,
  showResetAccountDataSuccess: false,
  accountResetData: { isAbusive: false },
  seenPushNotificationsPrompt: false,
  seenBackgroundLocationPrompt: false,
  allowBackgroundLocationAndroid9: false,
  tosLastAcceptedTime: null,
  privacyPolicyLastAcceptedTime: null,
})
