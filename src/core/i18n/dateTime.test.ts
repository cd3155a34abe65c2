import { expect, it } from 'vitest'
import { applyDateLocale } from './applyDateLocale'
import { dateTime } from './dateTime'

it.each([
  ['en', 'Mar 2, 2026 5:04 PM', 'March 2nd'],
  ['de', '2. März 2026 17:04', 'März 2.'],
  ['no', '2. mars 2026 kl. 17:04', 'mars 2.'],
  ['ru', '2 мар. 2026 г., 17:04', 'март 2'],
  ['zh', '2026年3月2日 17:04', '三月 2日'],
  ['pt-BR', 'Mar 2, 2026 5:04 PM', 'March 2nd'],
  ['constructor', 'Mar 2, 2026 5:04 PM', 'March 2nd'],
])('writes dates for "%s"', async (language, short, day) => {
  await applyDateLocale(language)
  const time = dateTime('2026-03-02T17:04')
  expect([time.format('lll'), time.format('MMMM Do')]).toEqual([short, day])
})

it('compares days and reads lengths of time', () => {
  const now = dateTime()
  expect(now.add(1, 'day').isTomorrow()).toBe(true)
  expect(now.isSameOrBefore(now) && now.isSameOrAfter(now)).toBe(true)
  expect(dateTime.duration(90_000).asSeconds()).toBe(90)
})
