/** 1234 becomes "1.2K", in the language of the device. */
export const formatCompactNumber = (value: number): string =>
  new Intl.NumberFormat(undefined, { notation: 'compact' }).format(value)
