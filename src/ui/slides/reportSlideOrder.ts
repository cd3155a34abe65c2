import { IS_DEBUG_BUILD } from '@/core/config/build'

const ADDED =
  'Detected new slide added in a position potentially already occupied by another slide. This can lead to weirdness in the UI. Try to keep the position of new slides to come at the end when using dynamic slides.'
const MOVED =
  "Detected the order of UINavSlide's has changed. Previous slides exist in new slide definitions, but their positions have changed. This can lead to weirdness in the UI. Try to keep the position of each slide in the same spot when using dynamic slides."

/** Warns developers when slides change their position in the list while the navigator is mounted. */
export function reportSlideOrder(before: readonly string[], after: readonly string[]): void {
  if (!IS_DEBUG_BUILD) return
  const lists = `\nPrevious Slide ID's: ${before.join(',')}\nNew Slide ID's: ${after.join(',')}`
  after.forEach((slideId, position) => {
    const isNew = !before.includes(slideId)
    const isMisplaced = isNew ? position < before.length : before[position] !== slideId
    if (!isMisplaced) return
    console.warn(`UINav Dynamic Slide Definition Order Error: ${isNew ? ADDED : MOVED}${lists}`)
  })
}
