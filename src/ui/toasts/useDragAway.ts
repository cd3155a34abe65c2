import { type MouseEvent, type PointerEvent, useRef, useState } from 'react'

/** A finger that moves by fewer pixels than this is only tapping. */
const DRAG_START = 6

/** Lets people drag an element up or down. Dragging it by half its height dismisses it. A drag is not a click. */
export function useDragAway(onAway: () => void) {
  const [isHeld, setIsHeld] = useState(false)
  const [distance, setDistance] = useState(0)
  const heldAt = useRef<number>(undefined)
  const wasDragged = useRef(false)

  const letGo = () => {
    if (heldAt.current === undefined) return
    heldAt.current = undefined
    setIsHeld(false)
    setDistance(0)
  }
  const handlers = {
    onPointerDown(event: PointerEvent) {
      heldAt.current = event.clientY
      wasDragged.current = false
      setIsHeld(true)
    },
    onPointerMove({ currentTarget: element, clientY, pointerId }: PointerEvent<HTMLElement>) {
      if (heldAt.current === undefined) return
      const moved = clientY - heldAt.current
      if (!wasDragged.current && Math.abs(moved) < DRAG_START) return
      wasDragged.current = true
      element.setPointerCapture(pointerId)
      setDistance(moved)
      if (Math.abs(moved) < element.offsetHeight / 2) return
      heldAt.current = undefined
      setIsHeld(false)
      onAway()
    },
    onPointerUp: letGo,
    onPointerLeave: letGo,
    onClickCapture(event: MouseEvent) {
      if (wasDragged.current) event.stopPropagation()
    },
  }
  return { isHeld, distance, handlers }
}
