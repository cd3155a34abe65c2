import { splitTimeSince } from './splitTimeSince'

/**
 * How long ago something was, such as "5 minutes", in the given language, or in English if that is not supported. Empty
 * if the time can't be read.
 */
export function humanizeTimeSince(time: string | number, language: string): string {
  const { unit, count } = splitTimeSince(time)
  if (Number.isNaN(count)) return ''
  return new Intl.NumberFormat([language, 'en'], { style: 'unit', unit, unitDisplay: 'long' }).format(count)
}
