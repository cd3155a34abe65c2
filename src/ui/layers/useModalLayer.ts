import { type RefObject, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { canMoveFocus } from './canMoveFocus'
import { type Layer, layerStack } from './layerStack'

/** The focused element. One that has lost the focus by being disabled, such as a busy button, still counts. */
let focused: HTMLElement | undefined
const getTarget = (event: Event) => event.composedPath()[0] as HTMLElement
document.addEventListener('focusin', (event) => {
  focused = getTarget(event)
})
document.addEventListener('focusout', (event) => {
  if (!getTarget(event).matches(':disabled')) focused = undefined
})

/** The element and everything around it that can have the focus, from the inside out. */
function getFocusPath(element: HTMLElement | null | undefined): HTMLElement[] {
  return element ? [element, ...getFocusPath(element.parentElement?.closest<HTMLElement>('[tabindex]'))] : []
}

/** Where the focus was before each layer that has closed. Such a layer may still be sliding out. */
const formerFocuses = new WeakMap<Element, HTMLElement[]>()

/** The first element that is still there. If its layer has closed as well, goes on to what had the focus before. */
function findReturn(path: HTMLElement[]): HTMLElement | undefined {
  const target = path.find(({ isConnected }) => isConnected)
  const layer = target?.closest('body > *')
  const pathBefore = layer && formerFocuses.get(layer)
  return pathBefore ? findReturn(pathBefore) : target
}

/**
 * Moves the focus in the next frame, if that is still wanted by then. Doing so at once would make the browser calculate
 * the whole page's styles first, and delay the requests of what has just opened. Returns the function that cancels it.
 */
function focusSoon(content: RefObject<HTMLElement | null>, isWanted: () => boolean): () => void {
  const frame = requestAnimationFrame(() => {
    if (isWanted()) content.current?.focus({ preventScroll: true })
  })
  return () => cancelAnimationFrame(frame)
}

interface Options extends Partial<Pick<Layer, 'kind' | 'isModal' | 'isDimming'>> {
  isOpen: boolean
  onEscape?: () => void
}

/**
 * While a modal layer is open, everything beneath it is inert and the focus stays inside: on `content`, unless
 * something in it asks for the focus. Afterwards the focus returns to where it was, or near there if the person has
 * removed that element. A layer that is not modal leaves the page usable. Pass the result to the `LayerLevelContext` in
 * the layer.
 */
export function useModalLayer(
  layer: RefObject<HTMLElement | null>,
  content: RefObject<HTMLElement | null>,
  { isOpen, onEscape, kind = 'panel', isModal = true, isDimming = false }: Options,
): () => number | undefined {
  const [focusBefore] = useState(focused)
  const pressEscape = useEffectEvent(() => onEscape?.())
  const describe = useEffectEvent(() => ({ kind, isModal, isDimming }))
  const placed = useRef<ReturnType<typeof layerStack.add>>(null)

  useEffect(() => {
    const element = layer.current
    if (!isOpen || !element) return
    const hasFocus = element.contains(document.activeElement)
    // `focused` is newer than `focusBefore`: a layer that closed in the same moment may have returned the focus.
    const formerFocus = getFocusPath(hasFocus ? focusBefore : focused)
    const place = layerStack.add({ ...describe(), element, pressEscape: () => pressEscape() })
    placed.current = place
    formerFocuses.delete(element)
    const cancelFocus = focusSoon(content, () => !element.contains(document.activeElement))

    return () => {
      cancelFocus()
      placed.current = null
      place.remove()
      formerFocuses.set(element, formerFocus)
      // Not if another usable element already has the focus, such as one in another layer.
      if (canMoveFocus(element)) findReturn(formerFocus)?.focus({ preventScroll: true })
    }
  }, [isOpen, layer, content, focusBefore])

  useEffect(() => {
    placed.current?.change({ isModal, isDimming })
    // The page is now inert, and with it the element that had the focus.
    return isModal && placed.current
      ? focusSoon(content, () => placed.current !== null && canMoveFocus())
      : undefined
  }, [isModal, isDimming, content])

  return useCallback(() => placed.current?.getLevel(), [])
}
