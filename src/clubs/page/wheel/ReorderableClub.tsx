import { useSortable } from '@dnd-kit/sortable'
import { CSS } from '@dnd-kit/utilities'
import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import { prefersReducedMotion } from '@/ui/motion/motion'
import styles from './ReorderableClub.module.css'

interface Props {
  clubId: string
  /** Whether it can't be dragged. It still makes room for others. */
  disabled: boolean
  children: ReactNode
}

/** A place in the wheel. While something is dragged, it is rendered again and again, but its children are not. */
export function ReorderableClub({ clubId, disabled, children }: Props) {
  const { listeners, setNodeRef, transform, transition, isDragging } = useSortable({
    id: clubId,
    disabled: { draggable: disabled },
    transition: prefersReducedMotion() ? null : undefined,
  })
  return (
    <div
      {...listeners}
      ref={setNodeRef}
      className={classNames(styles.club, isDragging && styles.gap)}
      style={{ transform: CSS.Translate.toString(transform), transition }}
      // The key that puts the group down would open it, too.
      onClickCapture={(event) => isDragging && event.stopPropagation()}
    >
      {children}
    </div>
  )
}
