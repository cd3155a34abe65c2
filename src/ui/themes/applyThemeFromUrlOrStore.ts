import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { ThemeStore } from '@/core/storage/ThemeStore'
import { applyTheme, isKnownTheme } from './themes'

/** The "theme" in the address overrides the stored one, even if there is no theme of that name. */
export const applyThemeFromUrlOrStore = (): void => {
  const name =
    new URLSearchParams(window.location.search).get(QueryKeys.root.theme) || ThemeStore.get('lastSavedTheme')
  if (!name || !isKnownTheme(name)) return
  applyTheme(name)
  ThemeStore.set('lastSavedTheme', name)
}
