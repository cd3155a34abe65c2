import { type PointerEvent, type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { followFingers, type Grip, settle, type Zoom } from './imageZoom'

interface Elements {
  /** Marks where the picture is without any zoom. */
  place: RefObject<HTMLElement | null>
  /** Fills the place, and is moved and enlarged. While fingers hold it, it has the attribute `data-held`. */
  picture: RefObject<HTMLElement | null>
  /** The picture fits into it. An enlarged one may rest beyond its top and bottom, up to the edges of `screen`. */
  area: RefObject<HTMLElement | null>
  screen: RefObject<HTMLElement | null>
}

const getBox = (element: RefObject<HTMLElement | null>) => element.current!.getBoundingClientRect()

/** Two fingers enlarge a picture, and one moves it. Give the handlers to an element that has `touch-action: none`. */
export function useImagePinchZoom({ place, picture, area, screen }: Elements) {
  const fingers = useRef(new Map<number, { x: number; y: number }>())
  const start = useRef<{ zoom: Zoom; grip: Grip }>(undefined)

  const show = ({ scale, x, y }: Zoom, isHeld: boolean) => {
    picture.current!.toggleAttribute('data-held', isHeld)
    picture.current!.style.transform = `translate(${x}px, ${y}px) scale(${scale})`
  }
  /** As it is on the screen, perhaps still moving back to rest. */
  const getZoom = (): Zoom => {
    const [{ left, top, width }, own] = [getBox(picture), getBox(place)]
    return { scale: width / own.width, x: left - own.left, y: top - own.top }
  }
  const getGrip = (): Grip => {
    const { left, top } = getBox(place)
    const [first, second = first] = [...fingers.current.values()]
    return {
      x: (first!.x + second!.x) / 2 - left,
      y: (first!.y + second!.y) / 2 - top,
      spread: Math.hypot(first!.x - second!.x, first!.y - second!.y),
    }
  }

  const hold = () => {
    const zoom = getZoom()
    start.current = { zoom, grip: getGrip() }
    show(zoom, true)
  }
  const letGo = () => {
    const [drawn, own, free, all] = [getBox(picture), getBox(place), getBox(area), getBox(screen)]
    const left = settle(
      { start: drawn.left, size: drawn.width },
      { start: own.left, size: own.width },
      { start: free.left, size: free.width },
    )
    const top = settle(
      { start: drawn.top, size: drawn.height },
      { start: own.top, size: own.height },
      { start: all.top, size: all.height },
    )
    show({ scale: drawn.width / own.width, x: left - own.left, y: top - own.top }, false)
  }

  // A phone that is turned has other room. An element that leaves the page is resized, too, which no longer matters.
  const fitAgain = useEffectEvent(letGo)
  useLayoutEffect(() => {
    const observer = new ResizeObserver(() => fitAgain())
    observer.observe(area.current!)
    observer.observe(place.current!)
    return () => observer.disconnect()
  }, [area, place])

  const lift = ({ pointerId }: PointerEvent) => {
    if (!fingers.current.delete(pointerId)) return
    if (fingers.current.size) hold()
    else letGo()
  }
  return {
    onPointerDown({ button, pointerId, clientX, clientY, currentTarget }: PointerEvent) {
      // After a right click, some browsers don't report when the button is released.
      if (button || fingers.current.size === 2) return
      currentTarget.setPointerCapture(pointerId)
      fingers.current.set(pointerId, { x: clientX, y: clientY })
      hold()
    },
    onPointerMove({ pointerId, clientX, clientY }: PointerEvent) {
      if (!fingers.current.has(pointerId)) return
      fingers.current.set(pointerId, { x: clientX, y: clientY })
      show(followFingers(start.current!.zoom, start.current!.grip, getGrip()), true)
    },
    onPointerUp: lift,
    onPointerCancel: lift,
  }
}
