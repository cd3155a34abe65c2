import { useEffect, useEffectEvent } from 'react'
import { isForInputMethod } from '@/core/device/isForInputMethod'

/** While active, calls back on taps outside the given elements, and on Escape, before any dialog reacts to that. */
export function useClickAway(
  isActive: boolean,
  elements: readonly (HTMLElement | null)[],
  onClickAway: () => void,
): void {
  // Uses `pointerup`, as phones send no click for elements without a handler. A scroll ends in `pointercancel`.
  const handleTap = useEffectEvent((event: PointerEvent) => {
    const path = event.composedPath()
    if (!elements.some((element) => element && path.includes(element))) onClickAway()
  })
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.key !== 'Escape' || isForInputMethod(event) || event.defaultPrevented) return
    event.preventDefault()
    onClickAway()
  })
  useEffect(() => {
    if (!isActive) return
    const listening = new AbortController()
    const options = { capture: true, signal: listening.signal }
    document.addEventListener('pointerup', (event) => handleTap(event), options)
    document.addEventListener('keydown', (event) => handleKey(event), options)
    return () => listening.abort()
  }, [isActive])
}
