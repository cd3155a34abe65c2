import { expect, it } from 'vitest'
import { dateTime } from './dateTime'

it('compares days and reads lengths of time', () => {
  const now = dateTime()
  expect(now.add(1, 'day').isTomorrow()).toBe(true)
  expect(now.isSameOrBefore(now) && now.isSameOrAfter(now)).toBe(true)
  expect(dateTime.duration(90_000).asSeconds()).toBe(90)
})
