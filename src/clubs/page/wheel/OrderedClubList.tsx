import {
  closestCenter,
  DndContext,
  DragOverlay,
  KeyboardCode,
  KeyboardSensor,
  MeasuringStrategy,
  type Modifier,
  MouseSensor,
  TouchSensor,
  type UniqueIdentifier,
  useSensor,
  useSensors,
} from '@dnd-kit/core'
import {
  arrayMove,
  horizontalListSortingStrategy,
  SortableContext,
  sortableKeyboardCoordinates,
} from '@dnd-kit/sortable'
import { union } from 'es-toolkit'
import { useEffect, useState } from 'react'
import type { ClubListItem_club$key } from '@/__generated__/ClubListItem_club.graphql'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { AppRootPortal } from '@/ui/layers/AppRootPortal'
import { useSortingAnnouncements } from '@/ui/lists/useSortingAnnouncements'
import { prefersReducedMotion } from '@/ui/motion/motion'
import { useClubsPageState } from '../../current/ClubsPageStateContext'
import { ClubListItem } from './ClubListItem'
import { ClubWheel } from './ClubWheel'
import styles from './ReorderableClub.module.css'
import { ReorderableClubRenderer } from './ReorderableClubRenderer'
import { SORTING_HELP_ID } from './SORTING_HELP_ID'
import { useOpenClub } from './useOpenClub'
import { useSaveClubOrder } from './useSaveClubOrder'

/** A shorter press is a tap, and a finger that moves earlier scrolls. */
const PRESS_AND_HOLD = { activationConstraint: { delay: 350, tolerance: 8 } }

/** The space bar picks a group up, since Enter opens it. */
const KEYS = {
  coordinateGetter: sortableKeyboardCoordinates,
  keyboardCodes: {
    start: [KeyboardCode.Space],
    cancel: [KeyboardCode.Esc],
    end: [KeyboardCode.Space, KeyboardCode.Enter],
  },
}

const MEASURING = { droppable: { strategy: MeasuringStrategy.Always } }

const keepInWheel: Modifier = ({ transform }) => ({ ...transform, y: 0 })

interface Props {
  /** In the order that the person last chose. */
  clubs: readonly (ClubListItem_club$key & { readonly id: string; readonly name: string })[]
}

/** The person's groups in an order of their own, which they can change by dragging. */
export default function OrderedClubList({ clubs }: Props) {
  const { currentClubId } = useClubsPageState()
  const openClub = useOpenClub()
  const saveOrder = useSaveClubOrder()
  const { isInteractive } = useQuillmarPage()
  const clubIds = clubs.map(({ id }) => id)
  const [order, setOrder] = useState(clubIds)
  const [wasInteractive, setWasInteractive] = useState(isInteractive)
  // A response may be older than a drag. So it only adds groups that were joined since, and only when the person leaves
  // the page or comes back.
  if (wasInteractive !== isInteractive) {
    setWasInteractive(isInteractive)
    setOrder(union(order, clubIds))
  }
  const [draggedId, setDraggedId] = useState<UniqueIdentifier>()
  const sensors = useSensors(
    useSensor(MouseSensor, PRESS_AND_HOLD),
    useSensor(TouchSensor, PRESS_AND_HOLD),
    useSensor(KeyboardSensor, KEYS),
  )
  useEffect(() => {
    // The sensors drop what they hold when the window is hidden. But a back press may hide only the page.
    if (!isInteractive) window.dispatchEvent(new Event('visibilitychange'))
  }, [isInteractive])
  const find = (wanted: UniqueIdentifier | undefined) => clubs.find(({ id }) => id === wanted)
  const shown = order.flatMap((id) => find(id) ?? [])
  const ids = shown.map(({ id }) => id)
  const dragged = find(draggedId)
  const accessibility = useSortingAnnouncements(shown)

  return (
    <DndContext
      id={SORTING_HELP_ID}
      sensors={sensors}
      collisionDetection={closestCenter}
      modifiers={[keepInWheel]}
      measuring={MEASURING}
      accessibility={accessibility}
      onDragStart={({ active }) => setDraggedId(active.id)}
      onDragCancel={() => setDraggedId(undefined)}
      onDragEnd={({ active, over }) => {
        setDraggedId(undefined)
        const from = ids.indexOf(String(active.id))
        const to = over ? ids.indexOf(String(over.id)) : ids.length - 1
        if (from < 0 || from === to) return
        const moved = arrayMove(ids, from, to)
        setOrder(moved)
        void saveOrder(moved)
      }}
    >
      <SortableContext items={ids} strategy={horizontalListSortingStrategy}>
        <ClubWheel>
          {shown.map((club) => (
            <ReorderableClubRenderer
              key={club.id}
              club={club}
              isCurrent={club.id === currentClubId}
              openClub={openClub}
            />
          ))}
        </ClubWheel>
      </SortableContext>
      <AppRootPortal>
        <DragOverlay className={styles.lifted} dropAnimation={prefersReducedMotion() ? null : undefined}>
          {dragged && <ClubListItem club={dragged} />}
        </DragOverlay>
      </AppRootPortal>
    </DndContext>
  )
}
