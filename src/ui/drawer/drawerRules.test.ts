import { expect, it } from 'vitest'
import { DEFAULT_DRAWER_CONFIG, getDrawerHeight, nextDrawerState, shouldScrollContent } from './drawerRules'

it.each([
  ['expanded', 200, 'expanded'],
  ['expanded', 201, 'collapsed'],
  ['expanded', -300, 'expanded'],
  ['initial', 100, 'initial'],
  ['initial', 101, 'collapsed'],
  ['initial', -101, 'expanded'],
  ['collapsed', -100, 'collapsed'],
  ['collapsed', -150, 'initial'],
  ['collapsed', -250, 'expanded'],
] as const)('a drawer that is %s and moved by %i px becomes %s', (state, deltaY, next) => {
  expect(nextDrawerState(state, deltaY, DEFAULT_DRAWER_CONFIG)).toBe(next)
})

it('skips the initial state between collapsed and expanded if the owner says so', () => {
  expect(nextDrawerState('collapsed', -150, DEFAULT_DRAWER_CONFIG, true)).toBe('expanded')
  expect(nextDrawerState('collapsed', -150, { initial: 0.9, expanded: 0.9, collapsed: 0 })).toBe('expanded')
  expect(nextDrawerState('expanded', 101, DEFAULT_DRAWER_CONFIG, false, { panDownALot: 100 })).toBe(
    'collapsed',
  )
})

it.each([
  [0.55, 550],
  [0.8517, 851],
  [1, 1000],
  [320, 320],
])('converts the height %f to %i px', (value, height) => {
  const place = { clientHeight: 1000 } as Element
  expect([getDrawerHeight(value, place), getDrawerHeight(value, null)]).toEqual([height, 0])
})

it.each([
  ['down a list that is not at its top', 10, 5, 'initial', true],
  ['up a list at its top, in full view', -10, 0, 'expanded', true],
  ['down from the top of a list', 10, 0, 'expanded', false],
  ['up where there is more to see of the drawer', -10, 0, 'initial', false],
] as const)('a finger that goes %s', (_, deltaY, scrollTop, state, scrolls) => {
  expect(shouldScrollContent(deltaY, scrollTop, state)).toBe(scrolls)
})
