import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { compareStacks, getLayerOrder, getRestingPosition, type SlideStack } from './slideStack'
import { type UINavSlideStack, useUINavSlideStack } from './useUINavSlideStack'

const toStack = (ids: string): SlideStack => Array.from(ids, (slideId) => ({ slideId }))
const toText = (stack: SlideStack) => stack.map(({ slideId }) => slideId).join('')

it.each<
  [string, string, (stack: UINavSlideStack) => void, string, Partial<ReturnType<typeof compareStacks>>]
>([
  ['opens a new one on top', 'AB', ({ showSlide }) => showSlide('C'), 'ABC', { showing: ['C'] }],
  ['brings one up from below', 'ABC', ({ showSlide }) => showSlide('A'), 'BCA', { activeSlideSwapped: true }],
  ['shows the top one again', 'ABC', ({ showSlide }) => showSlide('C'), 'ABC', {}],
  [
    'closes one in the middle',
    'ABC',
    ({ hideSlide }) => hideSlide('B'),
    'AC',
    { hiding: ['B'], hidingSilently: ['B'] },
  ],
  [
    'closes all',
    'AB',
    ({ hideSlides }) => hideSlides(['A', 'B']),
    '',
    { hiding: ['A', 'B'], hidingSilently: ['A'] },
  ],
  ['closes none of others', 'AB', ({ hideSlides }) => hideSlides(['X']), 'AB', {}],
  [
    'drops those that are gone',
    'ABC',
    ({ keepOnlyValidSlides }) => keepOnlyValidSlides(['A', 'B']),
    'AB',
    { hiding: ['C'] },
  ],
])('%s', (_, before, operate, after, changes) => {
  const onSlideStackChanged = vi.fn()
  const { result } = renderHook(() => useUINavSlideStack({ onSlideStackChanged }))
  act(() => {
    for (const id of before) result.current.showSlide(id)
    onSlideStackChanged.mockClear()
    operate(result.current)
  })
  const { _slideStack, activeSlide, slideBehind, lastSlideChanges } = result.current
  expect(toText(_slideStack)).toBe(after)
  expect([slideBehind, activeSlide]).toEqual([after.at(-2) ?? null, after.at(-1) ?? null])
  expect(lastSlideChanges).toEqual({
    showing: [],
    hiding: [],
    hidingSilently: [],
    activeSlideSwapped: false,
    ...changes,
  })
  expect(onSlideStackChanged.mock.calls).toEqual([[after.at(-1) ?? null]])
})

it('does not call back when there is nothing to close', () => {
  const onSlideStackChanged = vi.fn()
  const { result } = renderHook(() => useUINavSlideStack({ onSlideStackChanged }))
  act(() => {
    result.current.hideSlide('A')
    result.current.hideLastSlide()
    result.current.keepOnlyValidSlides([])
  })
  expect(onSlideStackChanged).not.toHaveBeenCalled()
})

it.each([
  ['ABC', 'AC', 'B', 100, 0],
  ['ABC', 'AC', 'A', -35, 1],
  ['ABC', 'AB', 'C', 100, 3],
  ['ABC', 'AB', 'B', 0, 2],
])('from %s to %s, %s goes to %i %% in layer %i', (before, after, id, place, layer) => {
  const stack = toStack(after)
  expect(getRestingPosition(stack, id)).toBe(place)
  expect(getLayerOrder(stack, compareStacks(toStack(before), stack), id, 3)).toBe(layer)
})
