import { expect, it } from 'vitest'
import { LabelRegistry } from './LabelRegistry'
import { labelQuad } from './labelQuad'

const WIDE = [1, 0.1] as const
const at = (x: number, y: number, angle = 0) => labelQuad({ x, y }, angle, ...WIDE)

it.each([
  ['beside it', at(0, 0.2), true],
  ['that touches it', at(0, 0.1), false],
  ['across it', at(0, 0, Math.PI / 2), false],
  // Their boxes meet, but the names don't.
  ['slanting past its corner', at(0.75, 0.5, Math.PI / 4), true],
])('finds out whether there is room for another name %s', (_, quad, hasRoom) => {
  const registry = new LabelRegistry()
  registry.add('first', 1, 17, at(0, 0))
  expect(registry.add('second', 1, 17, quad)).toBe(hasRoom)
  expect(registry.getSize('second')).toBe(hasRoom ? 1 : undefined)
  expect(registry.add('on another zoom', 1, 16, quad)).toBe(true)
})
