import { expect, it } from 'vitest'
import { getMaxBattleHours } from './getMaxBattleHours'

const at = (day: number, hour: number) => new Date(2090, 0, day, hour).toISOString()
const period = { activeTime: at(1, 6), inactiveTime: at(8, 12) }

it.each([
  ['the battle’s own', { openTime: at(2, 3) }, [at(2, 10), at(2, 18)]],
  ['without a battle, those of the power spot', null, [at(1, 6), at(8, 12)]],
])('knows the hours: %s', (_, maxBattle, [opens, closes]) => {
  const mrlPowerspot = { ...period, maxBattle, battleOpenHour: 600, battleClosedHour: 1080 }
  expect(getMaxBattleHours({ poiEventMapObject: { id: 'p', mrlPowerspot } })).toEqual({
    ...period,
    battleOpenTime: opens,
    battleClosedTime: closes,
  })
})

it('knows of no hours where there are no battles', () => {
  expect(getMaxBattleHours({ poiEventMapObject: null })).toBeUndefined()
})
