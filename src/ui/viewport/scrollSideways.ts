import type { WheelEvent } from 'react'

/** For the `onWheel` of a row over nothing that scrolls: a mouse wheel that only turns up and down moves the row. */
export function scrollSideways({ currentTarget, deltaX, deltaY, shiftKey }: WheelEvent<HTMLElement>): void {
  if (!deltaX && !shiftKey) currentTarget.scrollLeft += deltaY
}
