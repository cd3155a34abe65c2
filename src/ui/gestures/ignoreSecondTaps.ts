/** The longest time between two taps of a hasty finger, in milliseconds. */
const DOUBLE_TAP_MS = 350
/** The same for a slow finger. Nobody has read a dialog so soon after opening it. */
const SLOW_DOUBLE_TAP_MS = 700
/** How far apart they are at most, in pixels. */
const DOUBLE_TAP_DISTANCE = 25

const getControl = (target: Element) => target.closest('button, a, label, [role]') ?? target

/**
 * Impatient people tap two or three times, or until a busy button has done its work. If that has put something else
 * under the finger, such as a new page or a button that undoes it, the next taps must not reach it.
 */
export function ignoreSecondTaps(): void {
  let last: MouseEvent | undefined
  /** The latest tap that counted, and what the body contained before it had any effect: the page and its dialogs. */
  let first: { control: Element; time: number; layers: Element[] }
  /** When a busy button was last tapped. */
  let busyTapAt = -Infinity
  // Keys, mice, and labels that pass on their click also cause click events.
  let isTap = false
  document.addEventListener(
    'pointerdown',
    ({ pointerType }) => {
      isTap = pointerType === 'touch'
    },
    true,
  )
  document.addEventListener(
    'click',
    (event) => {
      if (!isTap) return
      isTap = false
      // The time of the touch itself, even if the page was too busy to handle it at once.
      const time = event.timeStamp
      const control = getControl(event.target as Element)
      const isSecond =
        last &&
        Math.hypot(event.clientX - last.clientX, event.clientY - last.clientY) < DOUBLE_TAP_DISTANCE &&
        (time - busyTapAt < SLOW_DOUBLE_TAP_MS ||
          (control !== first.control &&
            (time - last.timeStamp < DOUBLE_TAP_MS ||
              (time - first.time < SLOW_DOUBLE_TAP_MS &&
                !first.layers.some((layer) => layer.contains(control))))))
      last = event
      if (control.getAttribute('aria-busy') === 'true') busyTapAt = time
      if (isSecond) {
        event.preventDefault()
        event.stopImmediatePropagation()
      } else first = { control, time, layers: [...document.body.children] }
    },
    true,
  )
}
