/** The longest time between two taps of a hasty finger, in milliseconds. */
const DOUBLE_TAP_MS = 350
/** How far apart they are at most, in pixels. */
const DOUBLE_TAP_DISTANCE = 25

const getControl = (target: Element) => target.closest('button, a, label, [role]') ?? target

/**
 * Impatient people tap two or three times. If the first tap has put something else under the finger, such as a new
 * page, the next ones must not reach that.
 */
export function ignoreSecondTaps(): void {
  let last: { control: Element; time: number; x: number; y: number } | undefined
  // Keys, mice, and labels that pass on their click also cause click events.
  let isTap = false
  document.addEventListener(
    'pointerdown',
    ({ pointerType }) => {
      isTap = pointerType === 'touch'
    },
    { capture: true },
  )
  document.addEventListener(
    'click',
    (event) => {
      if (!isTap) return
      isTap = false
      // `timeStamp` is the time of the touch itself, even if the page was too busy to handle it at once.
      const { clientX: x, clientY: y, timeStamp: time } = event
      const control = getControl(event.target as Element)
      const isSecond =
        last && time - last.time < DOUBLE_TAP_MS && Math.hypot(x - last.x, y - last.y) < DOUBLE_TAP_DISTANCE
      if (isSecond && control !== last!.control) {
        event.preventDefault()
        event.stopImmediatePropagation()
        last!.time = time
      } else last = { control, time, x, y }
    },
    { capture: true },
  )
}
