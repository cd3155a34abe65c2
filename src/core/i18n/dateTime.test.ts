import { expect, it } from 'vitest'
import { dateTime } from './dateTime'

it('compares days', () => {
  const now = dateTime()
  expect(now.add(1, 'day').isTomorrow()).toBe(true)
  expect(now.isSameOrBefore(now) && now.isSameOrAfter(now)).toBe(true)
})

it('reads milliseconds that come as text', () => {
  expect(dateTime('2023-11-14T22:13:20Z').isSame('1700000000000')).toBe(true)
})
