import i18next from 'i18next'

/** 1234 becomes "1.2K", in the app's language. */
export const formatCompactNumber = (value: number): string =>
  new Intl.NumberFormat(i18next.language, { notation: 'compact' }).format(value)
