// @vitest-environment node
import { expect, it } from 'vitest'
import { townsWithin } from './towns'
import { CAPITAL } from './water'

it('towns that a map shows together have different names', () => {
  const [x, y] = CAPITAL
  const names = townsWithin([x - 100, y - 60, x + 100, y + 60]).map(({ name }) => name)
  expect(names.length).toBeGreaterThan(50)
  expect(new Set(names).size).toBe(names.length)
})
