import { type RefObject, useEffect, useEffectEvent, useState } from 'react'

/** Stands on what is to stay within reach over every layer, such as toasts. */
export const ABOVE_LAYERS_ATTRIBUTE = 'data-above-layers'

interface Layer {
  /** A child of the body. */
  element: HTMLElement
  pressEscape: () => void
}

/** The open layers, the newest last. */
const layers: Layer[] = []

/** The newest layer lies on top, and it alone can be reached, by pointer, keyboard and screen reader alike. */
const arrangeLayers = () => {
  layers.forEach(({ element }, index) => {
    element.style.zIndex = `calc(var(--layer-modal) - ${layers.length - 1 - index})`
  })
  const top = layers.at(-1)?.element
  for (const element of document.body.children as HTMLCollectionOf<HTMLElement>) {
    element.inert = Boolean(top) && element !== top && !element.hasAttribute(ABOVE_LAYERS_ATTRIBUTE)
  }
}

// Wherever the focus is: it is nowhere once the button that had it has gone. In a text that is still being composed,
// the key means something else.
document.addEventListener('keydown', (event) => {
  if (event.key !== 'Escape' || event.repeat || event.isComposing || event.defaultPrevented) return
  layers.at(-1)?.pressEscape()
})

/** What has the focus, or has lost it by no choice of the person: a button that has become busy. */
let focused: HTMLElement | undefined
const getTarget = (event: Event) => event.composedPath()[0] as HTMLElement
document.addEventListener('focusin', (event) => {
  focused = getTarget(event)
})
document.addEventListener('focusout', (event) => {
  if (!getTarget(event).matches(':disabled')) focused = undefined
})

interface Options {
  isOpen: boolean
  onEscape?: () => void
}

/**
 * While it is open, a layer has the page to itself and the focus stays in it. Then the focus goes back to where
 * it was. `content` is focused first, unless something in it asks for the focus itself.
 */
export function useModalLayer(
  layer: RefObject<HTMLElement | null>,
  content: RefObject<HTMLElement | null>,
  { isOpen, onEscape }: Options,
): void {
  const [focusBefore] = useState(focused)
  const pressEscape = useEffectEvent(() => onEscape?.())

  useEffect(() => {
    const element = layer.current
    if (!isOpen || !element) return
    const hasFocus = element.contains(document.activeElement)
    // Another layer that has closed in the same moment has given the focus back meanwhile.
    const formerFocus = hasFocus ? focusBefore : focused
    const own: Layer = { element, pressEscape: () => pressEscape() }
    layers.push(own)
    arrangeLayers()
    if (!hasFocus) content.current?.focus({ preventScroll: true })

    return () => {
      layers.splice(layers.indexOf(own), 1)
      arrangeLayers()
      const isFocusFree = document.activeElement === document.body || element.contains(document.activeElement)
      if (isFocusFree) formerFocus?.focus({ preventScroll: true })
    }
  }, [isOpen, layer, content, focusBefore])
}
