import { expect, it } from 'vitest'
import { isOutsideBattleWindows } from './isOutsideBattleWindows'

const at = (day: number, time: string) => new Date(`2030-01-0${day}T${time}`).toISOString()

it.each([
  ['in the hours of the third day', at(3, '10:30'), at(3, '11:30'), false],
  ['for exactly as long as they last', at(3, '10:00'), at(3, '18:00'), false],
  ['until after they end', at(3, '17:30'), at(3, '18:30'), true],
  ['on the day before the first', at(1, '10:30'), at(1, '11:30'), true],
  ['on the day when the power spot disappears', at(8, '10:30'), at(8, '11:30'), true],
  ['at no time', '', '', true],
])('finds out whether somebody who meets %s is outside the battle’s hours', (_, start, end, isOutside) => {
  expect(isOutsideBattleWindows(start, end, at(2, '10:00'), at(2, '18:00'), at(8, '12:00'))).toBe(isOutside)
})
