/** The open slides from the bottom to the top, each once. */
export type SlideStack = readonly { slideId: string }[]

/** The differences between two stacks. */
export interface SlideChanges {
  showing: readonly string[]
  hiding: readonly string[]
  /** Those of `hiding` that were covered by another slide, and so close unseen. */
  hidingSilently: readonly string[]
  /** A slide from further below has become the top one. */
  activeSlideSwapped: boolean
}

/** Where a layer of a navigator rests, in percent of its width to the right. */
export const UINavSlidePosition = { STACKED: -35, PRESENTING: 0, WAITING: 100 } as const

export const getTop = (stack: SlideStack): string | null => stack.at(-1)?.slideId ?? null

export const getSlideBehind = (stack: SlideStack): string | null => stack.at(-2)?.slideId ?? null

export const isInStack = (stack: SlideStack, id: string): boolean =>
  stack.some(({ slideId }) => slideId === id)

export const withoutSlides = (stack: SlideStack, ids: readonly string[]): SlideStack =>
  stack.filter(({ slideId }) => !ids.includes(slideId))

export const withSlideOnTop = (stack: SlideStack, id: string): SlideStack => [
  ...withoutSlides(stack, [id]),
  { slideId: id },
]

export function compareStacks(before: SlideStack, after: SlideStack): SlideChanges {
  const getNew = (stack: SlideStack, old: SlideStack) =>
    stack.map(({ slideId }) => slideId).filter((id) => !isInStack(old, id))
  const showing = getNew(after, before)
  const hiding = getNew(before, after)
  return {
    showing,
    hiding,
    hidingSilently: hiding.filter((id) => id !== getTop(before)),
    activeSlideSwapped: !showing.length && !hiding.length && getTop(before) !== getTop(after),
  }
}

export function getRestingPosition(stack: SlideStack, id: string): number {
  if (getTop(stack) === id) return UINavSlidePosition.PRESENTING
  return isInStack(stack, id) ? UINavSlidePosition.STACKED : UINavSlidePosition.WAITING
}

/** The `z-index` of a slide. One that closes at the top stays above all others. */
export function getLayerOrder(
  stack: SlideStack,
  { hiding, hidingSilently }: SlideChanges,
  id: string,
  slideCount: number,
): number {
  if (hidingSilently.includes(id)) return 0
  if (isInStack(stack, id)) return stack.findIndex(({ slideId }) => slideId === id) + 1
  return hiding.includes(id) ? slideCount : 0
}
