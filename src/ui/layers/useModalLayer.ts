import { type RefObject, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import { isFocusFree } from './isFocusFree'
import { type Layer, layerStack } from './layerStack'

/** What has the focus, or has lost it by no choice of the person: a button that has become busy. */
let focused: HTMLElement | undefined
const getTarget = (event: Event) => event.composedPath()[0] as HTMLElement
document.addEventListener('focusin', (event) => {
  focused = getTarget(event)
})
document.addEventListener('focusout', (event) => {
  if (!getTarget(event).matches(':disabled')) focused = undefined
})

interface Options extends Partial<Pick<Layer, 'kind' | 'isModal' | 'isDimming'>> {
  isOpen: boolean
  onEscape?: () => void
}

/**
 * While it is open, a layer has the page to itself and the focus stays in it. Then the focus goes back to where
 * it was. `content` is focused first, unless something in it asks for the focus itself. One that is not modal shares
 * the page. The result is for the `LayerLevelContext` in the layer.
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
    // Another layer that has closed in the same moment has given the focus back meanwhile.
    const formerFocus = hasFocus ? focusBefore : focused
    const place = layerStack.add({ ...describe(), element, pressEscape: () => pressEscape() })
    placed.current = place
    if (!hasFocus) content.current?.focus({ preventScroll: true })

    return () => {
      placed.current = null
      place.remove()
      // It may still be in a layer that closes with this one.
      if (isFocusFree(element)) formerFocus?.focus({ preventScroll: true })
    }
  }, [isOpen, layer, content, focusBefore])

  useEffect(() => {
    placed.current?.change({ isModal, isDimming })
    // Where it was, it can't be reached any more.
    if (isModal && placed.current && isFocusFree()) content.current?.focus({ preventScroll: true })
  }, [isModal, isDimming, content])

  return useCallback(() => placed.current?.getLevel(), [])
}
