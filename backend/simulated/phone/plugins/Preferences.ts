import type { PreferencesPlugin } from '@capacitor/preferences'
import type { Phone, Simulated } from '../Phone'

export const Preferences = ({ state }: Phone) =>
  ({
    get: ({ key }) => ({ value: state.preferences[key] ?? null }),
    set: ({ key, value }) => {
      state.preferences[key] = value
    },
    remove: ({ key }) => {
      delete state.preferences[key]
    },
    keys: () => ({ keys: Object.keys(state.preferences) }),
    clear: () => {
      state.preferences = {}
    },
  }) satisfies Simulated<PreferencesPlugin>
