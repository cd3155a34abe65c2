import { type RefObject, useEffect, useState } from 'react'

/** Stands on what is to stay within reach over every layer, such as toasts. */
export const ABOVE_LAYERS_ATTRIBUTE = 'data-above-layers'

/** The open layers, the newest last. All are children of the body. */
const layers: HTMLElement[] = []

/** Where the person was last, also when a busy button has lost the focus since. */
let lastFocused: HTMLElement | undefined
document.addEventListener('focusin', (event) => {
  lastFocused = event.composedPath()[0] as HTMLElement
})

/** Only the top layer can be reached, by pointer, keyboard and screen reader alike. */
const keepToTopLayer = () => {
  const top = layers.at(-1)
  for (const element of document.body.children as HTMLCollectionOf<HTMLElement>) {
    element.inert = Boolean(top) && element !== top && !element.hasAttribute(ABOVE_LAYERS_ATTRIBUTE)
  }
}

/**
 * While it is open, a layer has the page to itself and the focus stays in it. Then the focus goes back to where
 * it was. `content` is focused first, unless something in it asks for the focus itself.
 */
export function useModalLayer(
  layer: RefObject<HTMLElement | null>,
  content: RefObject<HTMLElement | null>,
  isOpen: boolean,
): void {
  const [formerFocus] = useState(() => lastFocused)

  useEffect(() => {
    const element = layer.current
    if (!isOpen || !element) return
    layers.push(element)
    keepToTopLayer()
    if (!element.contains(document.activeElement)) content.current?.focus({ preventScroll: true })

    return () => {
      layers.splice(layers.indexOf(element), 1)
      keepToTopLayer()
      const isFocusFree = document.activeElement === document.body || element.contains(document.activeElement)
      if (isFocusFree) formerFocus?.focus({ preventScroll: true })
    }
  }, [isOpen, layer, content, formerFocus])
}
