import { expect, it } from 'vitest'
import { formatCompactNumber } from './formatCompactNumber'
import { padTwoDigits } from './padTwoDigits'
import { toTitleCase } from './toTitleCase'

it.each([
  [padTwoDigits, 0, '00'],
  [padTwoDigits, 9, '09'],
  [padTwoDigits, 10, 10],
  [formatCompactNumber, 0, '0'],
  [formatCompactNumber, 999, '999'],
  [formatCompactNumber, 1234, '1.2K'],
  [formatCompactNumber, 10_000, '10K'],
  [formatCompactNumber, 1_500_000, '1.5M'],
  [toTitleCase, 'CREATE TEXT CHANNEL', 'Create Text Channel'],
  [toTitleCase, '(MEET-UP  now)', '(Meet-up  Now)'],
  [toTitleCase, 'ÉVÉNEMENTS À VENIR', 'Événements À Venir'],
] as [(value: unknown) => unknown, unknown, unknown][])('%o writes %j as %j', (format, value, text) => {
  expect(format(value)).toBe(text)
})
