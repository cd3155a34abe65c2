import type { DndContextProps, UniqueIdentifier } from '@dnd-kit/core'
import { useRef } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'

/** Tells people who can't see a list how to put it in order, and what their moves have done. */
export function useSortingAnnouncements(
  items: readonly { readonly id: string; readonly name: string }[],
): DndContextProps['accessibility'] {
  const { t } = useTranslation()
  const isPickedUp = useRef(false)
  const indexOf = (wanted: UniqueIdentifier | undefined) => items.findIndex(({ id }) => id === wanted)
  const describe = (id: UniqueIdentifier, overId?: UniqueIdentifier) => ({
    name: items[indexOf(id)]?.name,
    position: indexOf(overId) + 1,
    count: items.length,
  })
  return {
    screenReaderInstructions: { draggable: t('SORTING_INSTRUCTIONS') },
    announcements: {
      onDragStart({ active }) {
        isPickedUp.current = true
        return t('SORTING_PICKED_UP', describe(active.id))
      },
      onDragOver({ active, over }) {
        // The first place is the item's own. Announcing it would cut the previous sentence short.
        if (!isPickedUp.current) return t('SORTING_MOVED', describe(active.id, over?.id))
        isPickedUp.current = false
      },
      onDragEnd: ({ active, over }) => t('SORTING_DROPPED', describe(active.id, over?.id)),
      onDragCancel: ({ active }) => t('SORTING_CANCELLED', describe(active.id)),
    },
  }
}
