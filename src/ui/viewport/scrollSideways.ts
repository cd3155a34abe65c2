import type { WheelEvent } from 'react'

/** For the `onWheel` of a row with nothing scrollable behind it: an ordinary mouse wheel then moves the row. */
export function scrollSideways({ currentTarget, deltaX, deltaY, shiftKey }: WheelEvent<HTMLElement>): void {
  if (!deltaX && !shiftKey) currentTarget.scrollLeft += deltaY
}
