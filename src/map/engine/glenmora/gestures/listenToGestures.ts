import type { Point } from '@/core/geo/mercator'

/** The gestures that people make on an element. All points are in pixels from its upper left corner. */
export interface Gestures {
  press(): void
  /** A finger or the mouse begins to drag. */
  startDrag(at: Point): void
  /** What was under the finger at the start should move here. */
  drag(to: Point): void
  /** Two fingers move apart, the wheel turns or somebody taps twice: `factor` is how much larger the ground becomes. */
  zoom(factor: number): void
  /** All fingers have been lifted, or the wheel has come to rest. */
  endGesture(): void
  tap(at: Point): void
}

/** A finger that taps moves less than this, in pixels. */
const TAP_SLACK = 6
/**
 * A second tap makes the ground twice as large if it comes within this time, in milliseconds, and this near, in pixels.
 */
const SECOND_TAP_MS = 350
const SECOND_TAP_REACH = 25
/** After this time, the map still has to follow about a third of the wheel's turn. */
const WHEEL_MS = 58
/** What is left of the wheel's turn when nobody can see it any more, in zoom levels. */
const WHEEL_REST = 0.004
/** How far the wheel has to turn to make everything twice as large, in its own pixels. */
const WHEEL_DOUBLES = 400
/** A pinch on a trackpad is reported as a wheel with the control key, in smaller steps. */
const TRACKPAD_DOUBLES = 80

const getSpread = ([first, second]: Point[]) => Math.hypot(first!.x - second!.x, first!.y - second!.y)

/** Listens to fingers, the mouse and its wheel, which then don't scroll the page. The returned function stops that. */
export function listenToGestures(element: HTMLElement, gestures: Gestures): () => void {
  const listening = new AbortController()
  const { touchAction } = element.style
  element.style.touchAction = 'none'
  const fingers = new Map<number, Point>()
  /** Where the finger that may start a drag came down. */
  let start: Point | undefined
  let isDragging = false
  let hasMoved = false
  let firstTap: (Point & { time: number }) | undefined
  /** How far the map still has to follow the wheel, in zoom levels. */
  let wheelWay = 0
  let wheelFrame = 0
  let followedAt = 0

  const toPoint = ({ clientX, clientY }: MouseEvent): Point => {
    const { left, top } = element.getBoundingClientRect()
    return { x: clientX - left, y: clientY - top }
  }
  const listen = <Name extends keyof HTMLElementEventMap>(
    name: Name,
    handle: (event: HTMLElementEventMap[Name]) => void,
  ) => element.addEventListener(name, handle, { signal: listening.signal, passive: false })

  /** A finger that is still down starts again from where it is, with the ground that is under it now. */
  const holdAnew = () => {
    isDragging = false
    start = [...fingers.values()][0]
  }
  const lift = ({ pointerId }: PointerEvent) => {
    if (!fingers.delete(pointerId)) return
    holdAnew()
    if (!fingers.size && hasMoved) gestures.endGesture()
  }

  listen('pointerdown', (event) => {
    if (event.button) return
    hasMoved = fingers.size > 0
    fingers.set(event.pointerId, toPoint(event))
    start = toPoint(event)
    isDragging = false
    // A marker may disappear while a finger rests on it, and the end of the gesture would be lost with it.
    if (hasMoved) for (const pointerId of fingers.keys()) element.setPointerCapture(pointerId)
    gestures.press()
  })
  listen('pointermove', (event) => {
    if (!fingers.has(event.pointerId)) return
    // A menu or another window may have swallowed the end of the gesture.
    if (!event.buttons) return lift(event)
    const spread = fingers.size === 2 ? getSpread([...fingers.values()]) : 0
    const at = toPoint(event)
    fingers.set(event.pointerId, at)
    if (fingers.size === 2) gestures.zoom(getSpread([...fingers.values()]) / Math.max(spread, 1))
    if (fingers.size > 1 || !start) return
    if (!isDragging && (hasMoved || getSpread([start, at]) > TAP_SLACK)) {
      isDragging = true
      hasMoved = true
      // From now on, the finger moves the map wherever it goes. Any earlier, this would take taps away from markers.
      element.setPointerCapture(event.pointerId)
      gestures.startDrag(start)
    }
    if (isDragging) gestures.drag(at)
  })
  listen('pointerup', lift)
  listen('pointercancel', lift)
  const followWheel = (time: number) => {
    const share = 1 - Math.exp(-Math.max(time - followedAt, 0) / WHEEL_MS)
    followedAt = time
    const step = Math.abs(wheelWay) > WHEEL_REST ? wheelWay * share : wheelWay
    wheelWay -= step
    gestures.zoom(2 ** step)
    holdAnew()
    wheelFrame = wheelWay ? requestAnimationFrame(followWheel) : 0
    const isInHand = fingers.size > 0 && hasMoved
    if (!wheelFrame && !isInHand) gestures.endGesture()
  }
  const turnWheel = (levels: number) => {
    wheelWay += levels
    if (wheelFrame) return
    followedAt = performance.now()
    wheelFrame = requestAnimationFrame(followWheel)
  }
  listen('wheel', (event) => {
    event.preventDefault()
    turnWheel(-event.deltaY / (event.ctrlKey ? TRACKPAD_DOUBLES : WHEEL_DOUBLES))
  })
  listen('click', (event) => {
    // The browser also reports a click at the end of a drag with the mouse.
    if (hasMoved) return
    const at = toPoint(event)
    gestures.tap(at)
    const isSecond =
      firstTap &&
      event.timeStamp - firstTap.time < SECOND_TAP_MS &&
      getSpread([firstTap, at]) < SECOND_TAP_REACH
    firstTap = isSecond ? undefined : { ...at, time: event.timeStamp }
    if (isSecond) turnWheel(1)
  })
  return () => {
    listening.abort()
    element.style.touchAction = touchAction
    cancelAnimationFrame(wheelFrame)
  }
}

/** For maps that people can't move. */
export function listenToTaps(element: HTMLElement, { tap }: Pick<Gestures, 'tap'>): () => void {
  const handle = ({ offsetX: x, offsetY: y }: MouseEvent) => tap({ x, y })
  element.addEventListener('click', handle)
  return () => element.removeEventListener('click', handle)
}
