import './themes.css'

type Theme = { isDefault: true } | { bodyClassname: string }

/** The themes, by the names that are used in addresses and stored on the device. */
export const THEMES: Record<string, Theme> = {
  default: { isDefault: true },
  light: { isDefault: true },
  dark: { bodyClassname: 'theme-dark' },
  mrl: { bodyClassname: 'theme-mrl' },
  grimh: { bodyClassname: 'theme-grimh' },
  discovery: { bodyClassname: 'theme-discovery' },
  gamesiteMrl: { bodyClassname: 'theme-gamesite-mrl' },
}

export const isKnownTheme = (name: string): boolean => Object.hasOwn(THEMES, name)

export const removeThemeClasses = (): void => {
  for (const theme of Object.values(THEMES)) {
    if ('bodyClassname' in theme) document.body.classList.remove(theme.bodyClassname)
  }
}

/** Adds a theme's class to those that are on the page already. A default theme removes them all. */
export const applyTheme = (name: string): void => {
  if (!isKnownTheme(name)) return
  const theme = THEMES[name]!
  if ('bodyClassname' in theme) document.body.classList.add(theme.bodyClassname)
  else removeThemeClasses()
}
