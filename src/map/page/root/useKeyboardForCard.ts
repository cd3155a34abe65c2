import { type RefObject, useEffect, useEffectEvent, useRef } from 'react'
import { isFocusFree } from '@/ui/layers/isFocusFree'
import { useMapInstance } from '../../engine/MapInstanceContext'

interface Options {
  card: RefObject<HTMLElement | null>
  selectedId: string
  close: () => void
}

/**
 * Whoever selects something by keyboard goes on in its card: all the other markers lie between the two. Escape closes
 * the card, and the focus is back on the marker.
 */
export function useKeyboardForCard({ card, selectedId, close }: Options): void {
  const { map } = useMapInstance()
  const marker = useRef<HTMLElement>(null)
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing && !event.defaultPrevented) close()
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: each selection counts
  useEffect(() => {
    const focused = document.activeElement as HTMLElement
    if (card.current?.contains(focused) || !focused.matches('[aria-current]:focus-visible')) return
    marker.current = focused
    // Its code may still be on the way.
    const target = card.current?.querySelector('section') ?? card.current
    target?.focus({ preventScroll: true })
  }, [card, selectedId])

  useEffect(
    () => () => {
      if (isFocusFree()) marker.current?.focus({ preventScroll: true })
    },
    [],
  )

  // What lies over the page, such as a dialog of the card, is not in the map: there, the key has its own meaning.
  useEffect(() => {
    const listening = new AbortController()
    map?.getDiv().addEventListener('keydown', (event) => handleKey(event), { signal: listening.signal })
    return () => listening.abort()
  }, [map])
}
