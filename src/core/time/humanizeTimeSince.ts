import { splitTimeSince } from './splitTimeSince'

/**
 * How long ago something was, such as "5 minutes", in the language or, where it is not supported, in English.
 * Empty when the time can't be read.
 */
export function humanizeTimeSince(time: string | number, language: string): string {
  const { unit, count } = splitTimeSince(time)
  if (Number.isNaN(count)) return ''
  return new Intl.NumberFormat([language, 'en'], { style: 'unit', unit, unitDisplay: 'long' }).format(count)
}
