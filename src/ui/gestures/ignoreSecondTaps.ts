/** Between two taps of a hasty finger, in milliseconds. */
const DOUBLE_TAP_MS = 350
/** How far apart they are at most, in pixels. */
const DOUBLE_TAP_DISTANCE = 25

const getControl = (target: Element) => target.closest('button, a, label, [role]') ?? target

/**
 * Impatient people tap twice, or three times. Once the first tap has brought something else under the finger, such as a
 * new page, the next ones must not reach that.
 */
export function ignoreSecondTaps(): void {
  let last: { control: Element; time: number; x: number; y: number } | undefined
  // A key, a mouse, and a label that passes its click on are all heard as clicks, too.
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
      // The time of the touch itself, however long the page was too busy to hear of it.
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
