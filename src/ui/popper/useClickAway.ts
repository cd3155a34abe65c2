import { useEffect, useEffectEvent } from 'react'

/** Hears, while it is active, taps outside of the given elements, and Escape before any dialog does. */
export function useClickAway(
  isActive: boolean,
  elements: readonly (HTMLElement | null)[],
  onClickAway: () => void,
): void {
  // Phones tell nobody of clicks on what can't be clicked. A finger that scrolls is never lifted, but taken away.
  const handleTap = useEffectEvent((event: PointerEvent) => {
    const path = event.composedPath()
    if (!elements.some((element) => element && path.includes(element))) onClickAway()
  })
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.isComposing || event.defaultPrevented) return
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
