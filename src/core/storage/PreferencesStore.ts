import { BaseStorage } from './BaseStorage'

interface Preferences {
  dontShowRSVPInviteDialog: boolean
}

class PreferencesStorage extends BaseStorage<Preferences> {
  isPreferenceEnabled = (key: keyof Preferences) => this.get(key)
  setPreferenceEnabled = (key: keyof Preferences, value: boolean): void => void this.set(key, value)
}

/** The user's own choices on this device. */
export const PreferencesStore = new PreferencesStorage('PreferencesStore', {
  dontShowRSVPInviteDialog: false,
})
