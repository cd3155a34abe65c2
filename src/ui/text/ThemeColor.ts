/** The colours that every theme has. */
export const THEME_COLORS = [
  'primary',
  'secondary',
  'tertiary',
  'dark',
  'medium',
  'light',
  'white',
  'success',
  'warning',
  'danger',
  'slate',
  'black',
  'purple',
  'cl-badge',
  'grimh-orange',
  'dark-green',
  'slate-300',
  'slate-500',
  'slate-600',
  'slate-900',
] as const

export type ThemeColor = (typeof THEME_COLORS)[number]
