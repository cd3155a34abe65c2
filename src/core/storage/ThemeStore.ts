import { BaseStorage } from './BaseStorage'

/** The theme that the address last chose. */
export const ThemeStore = new BaseStorage<{ lastSavedTheme: string | null }>('ThemeStore', {
  lastSavedTheme: null,
})
