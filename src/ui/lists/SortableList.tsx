import {
  closestCenter,
  DndContext,
  DragOverlay,
  KeyboardSensor,
  type Modifier,
  PointerSensor,
  type UniqueIdentifier,
  useSensor,
  useSensors,
} from '@dnd-kit/core'
import {
  arrayMove,
  SortableContext,
  sortableKeyboardCoordinates,
  useSortable,
  verticalListSortingStrategy,
} from '@dnd-kit/sortable'
import { CSS } from '@dnd-kit/utilities'
import handle from 'ionicons/svg/reorder-three-outline.svg?raw'
import { type KeyboardEvent, type ReactNode, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '../classNames'
import { AppRootPortal } from '../layers/AppRootPortal'
import { prefersReducedMotion } from '../motion/motion'
import { UIIcon } from '../text/UIIcon'
import styles from './SortableList.module.css'
import { useSortingAnnouncements } from './useSortingAnnouncements'

interface SortableItem {
  readonly id: string
  /** For people who can't see the list. */
  readonly name: string
}

interface Props<Item extends SortableItem> {
  items: readonly Item[]
  /** Gets the items in their new order, which the list has to show at once. */
  onOrder: (items: Item[]) => void
  /** Renders the content before a row's handle. */
  children: (item: Item) => ReactNode
}

const keepInColumn: Modifier = ({ transform }) => ({ ...transform, x: 0 })

/** Rows that people put in order, by dragging one by its handle or with the keyboard. Import this file lazily. */
export function SortableList<Item extends SortableItem>({ items, onOrder, children }: Props<Item>) {
  const [movedId, setMovedId] = useState<UniqueIdentifier>()
  const moved = items.find(({ id }) => id === movedId)
  const sensors = useSensors(
    useSensor(PointerSensor, { activationConstraint: { distance: 3 } }),
    useSensor(KeyboardSensor, { coordinateGetter: sortableKeyboardCoordinates }),
  )

  /** While a row is being moved, Escape only puts it back. */
  const keepLayerOpen = (event: KeyboardEvent) => {
    if (movedId !== undefined && event.key === 'Escape') event.preventDefault()
  }

  return (
    <DndContext
      sensors={sensors}
      collisionDetection={closestCenter}
      modifiers={[keepInColumn]}
      accessibility={useSortingAnnouncements(items)}
      onDragStart={({ active }) => setMovedId(active.id)}
      onDragCancel={() => setMovedId(undefined)}
      onDragEnd={({ over }) => {
        setMovedId(undefined)
        const to = items.findIndex(({ id }) => id === over?.id)
        // Somebody may have removed one of the two in the meantime.
        if (!moved || to < 0 || items[to] === moved) return
        onOrder(arrayMove([...items], items.indexOf(moved), to))
      }}
    >
      <SortableContext items={items as Item[]} strategy={verticalListSortingStrategy}>
        <ul className={styles.list} onKeyDown={keepLayerOpen}>
          {items.map((item) => (
            <SortableRow key={item.id} item={item}>
              {children(item)}
            </SortableRow>
          ))}
        </ul>
      </SortableContext>
      <AppRootPortal>
        <DragOverlay dropAnimation={prefersReducedMotion() ? null : undefined}>
          {moved && (
            <div className={classNames(styles.row, styles.lifted)} inert>
              {children(moved)}
              <span className={styles.handle}>
                <UIIcon icon={handle} size={28} color="medium" />
              </span>
            </div>
          )}
        </DragOverlay>
      </AppRootPortal>
    </DndContext>
  )
}

function SortableRow({ item: { id, name }, children }: { item: SortableItem; children: ReactNode }) {
  const { t } = useTranslation()
  const { attributes, listeners, setNodeRef, setActivatorNodeRef, transform, transition, isDragging } =
    useSortable({ id, transition: prefersReducedMotion() ? null : undefined })
  return (
    <li
      ref={setNodeRef}
      className={classNames(styles.row, isDragging && styles.gap)}
      style={{ transform: CSS.Translate.toString(transform), transition }}
    >
      {children}
      <button
        type="button"
        {...attributes}
        {...listeners}
        ref={setActivatorNodeRef}
        className={styles.handle}
        aria-label={t('SORTING_MOVE', { name })}
      >
        <UIIcon icon={handle} size={28} color="medium" />
      </button>
    </li>
  )
}
