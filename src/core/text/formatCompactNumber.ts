import { i18n } from '../i18n/i18n'

/** 1234 becomes "1.2K", in the app's language. */
export const formatCompactNumber = (value: number): string =>
  new Intl.NumberFormat(i18n.language, { notation: 'compact' }).format(value)
