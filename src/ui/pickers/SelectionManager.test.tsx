import { act, render } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { SelectionManager, type SelectionOperations } from './SelectionManager'

function start(options: { items?: string[]; initial?: string[]; locked?: string; cap?: number }) {
  const onMaxSelectionReached = vi.fn()
  const onSelectionsUpdated = vi.fn()
  let operations!: SelectionOperations<string>
  render(
    <SelectionManager
      items={options.items ?? ['a', 'b', 'c']}
      uniquelyIdentifyItem={(item) => item}
      initialSelections={options.initial}
      canSelectItem={(item) => item !== options.locked}
      maxSelectionAmount={options.cap}
      onMaxSelectionReached={onMaxSelectionReached}
      onSelectionsUpdated={onSelectionsUpdated}
    >
      {(given) => {
        operations = given
        return null
      }}
    </SelectionManager>,
  )
  return {
    onMaxSelectionReached,
    onSelectionsUpdated,
    run: (use: (operations: SelectionOperations<string>) => void) => act(() => use(operations)),
    selected: () => operations.getSelectedItems().join(''),
    ask: () => [operations.isAllSelected(), operations.isAnySelected()],
  }
}

it('keeps the order of selection, even for several changes at once, and reports each', () => {
  const list = start({})
  list.run(({ selectItem, deselectItem }) => {
    selectItem('b')
    selectItem('a')
    deselectItem('b')
    selectItem('b')
    deselectItem('c')
  })
  expect(list.selected()).toBe('ab')
  expect(list.onSelectionsUpdated.mock.calls.map(([items]) => items.join(''))).toEqual([
    'b',
    'ba',
    'a',
    'ab',
    'ab',
  ])
})

it('refuses another item exactly at the cap, which `selectAll` ignores', () => {
  const list = start({ initial: ['a'], cap: 1 })
  list.run(({ toggleItem }) => toggleItem('b'))
  expect(list.onMaxSelectionReached).toHaveBeenCalledOnce()
  expect(list.onSelectionsUpdated).not.toHaveBeenCalled()

  list.run(({ selectAll }) => selectAll())
  list.run(({ selectItem }) => selectItem('d'))
  expect(list.selected()).toBe('abcd')
  expect(list.onMaxSelectionReached).toHaveBeenCalledOnce()

  list.run(({ deselectAll }) => deselectAll())
  expect([list.selected(), ...list.ask()]).toEqual(['d', false, false])
})

it('changes a locked item only when all are changed at once', () => {
  const list = start({ initial: ['a'], locked: 'a' })
  list.run(({ toggleItem }) => toggleItem('a'))
  expect(list.selected()).toBe('a')
  expect(list.onSelectionsUpdated).not.toHaveBeenCalled()
  list.run(({ deselectAll }) => deselectAll())
  expect(list.selected()).toBe('')
})

it('counts an empty list as all selected, but not as any selected', () => {
  expect(start({ items: [] }).ask()).toEqual([true, false])
})
