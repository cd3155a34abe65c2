import { type ReactNode, useRef, useState } from 'react'

export interface SelectionOperations<Item> {
  isItemSelected(item: Item): boolean
  /** In the order in which they were picked. Some may no longer be among `items`. */
  getSelectedItems(): Item[]
  selectItem(item: Item): void
  deselectItem(item: Item): void
  toggleItem(item: Item): void
  /** Selects all of `items`, whatever `canSelectItem` and the cap say. */
  selectAll(): void
  /** Deselects all of `items`, whatever `canSelectItem` says. */
  deselectAll(): void
  isAllSelected(): boolean
  isAnySelected(): boolean
}

interface Props<Item> {
  /** What can be selected, in the order of display. */
  items: readonly Item[]
  /** Records with the same key are the same item. */
  uniquelyIdentifyItem: (item: Item) => string
  /** Read once, at the start. */
  initialSelections?: readonly Item[]
  /** Items for which this is false can be neither selected nor deselected. */
  canSelectItem?: (item: Item) => boolean
  /** 0 for no cap. */
  maxSelectionAmount?: number
  onMaxSelectionReached?: () => void
  onSelectionsUpdated?: (selectedItems: Item[]) => void
  children: (operations: SelectionOperations<Item>) => ReactNode
}

/** Keeps track of the selected items of a list, and leaves the rendering to its child. */
export function SelectionManager<Item>({
  items,
  uniquelyIdentifyItem: getKey,
  initialSelections = [],
  canSelectItem = () => true,
  maxSelectionAmount,
  onMaxSelectionReached,
  onSelectionsUpdated,
  children,
}: Props<Item>) {
  const [selectedItemMap, setSelectedItemMap] = useState<ReadonlyMap<string, Item>>(
    () => new Map(initialSelections.map((item) => [getKey(item), item])),
  )
  /** The latest selection. The state is behind when several changes follow each other before the next render. */
  const latest = useRef(selectedItemMap)

  const change = (alter: (selected: Map<string, Item>) => void) => {
    const selected = new Map(latest.current)
    alter(selected)
    latest.current = selected
    setSelectedItemMap(selected)
    onSelectionsUpdated?.([...selected.values()])
  }
  const isItemSelected = (item: Item) => latest.current.has(getKey(item))

  const selectItem = (item: Item) => {
    // Not `>=`: when `selectAll` has exceeded the cap, people can go on selecting.
    if (maxSelectionAmount && latest.current.size === maxSelectionAmount) return onMaxSelectionReached?.()
    if (canSelectItem(item)) change((selected) => selected.set(getKey(item), item))
  }
  const deselectItem = (item: Item) => {
    if (canSelectItem(item)) change((selected) => selected.delete(getKey(item)))
  }

  return children({
    isItemSelected,
    getSelectedItems: () => [...latest.current.values()],
    selectItem,
    deselectItem,
    toggleItem: (item) => (isItemSelected(item) ? deselectItem(item) : selectItem(item)),
    selectAll: () =>
      change((selected) => {
        for (const item of items) selected.set(getKey(item), item)
      }),
    deselectAll: () =>
      change((selected) => {
        for (const item of items) selected.delete(getKey(item))
      }),
    isAllSelected: () => items.every(isItemSelected),
    isAnySelected: () => items.some(isItemSelected),
  })
}
