import { type RefObject, useEffect, useEffectEvent, useRef } from 'react'
import { canMoveFocus } from '@/ui/layers/canMoveFocus'
import { useMapInstance } from '../../engine/MapInstanceContext'

interface Options {
  card: RefObject<HTMLElement | null>
  selectedId: string
  close: () => void
}

/**
 * Moves the focus to the card when an object is selected by keyboard, since all other markers come before the card in
 * the tab order. Escape closes the card and returns the focus to the marker.
 */
export function useKeyboardForCard({ card, selectedId, close }: Options): void {
  const { map } = useMapInstance()
  const marker = useRef<HTMLElement>(null)
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.defaultPrevented) close()
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each selection
  useEffect(() => {
    const focused = document.activeElement as HTMLElement
    if (card.current?.contains(focused) || !focused.matches('[aria-current]:focus-visible')) return
    marker.current = focused
    // The card itself may not have loaded yet. It takes the focus when it has.
    const target = card.current?.querySelector('section') ?? card.current
    target?.focus({ preventScroll: true })
  }, [card, selectedId])

  useEffect(
    () => () => {
      if (canMoveFocus()) marker.current?.focus({ preventScroll: true })
    },
    [],
  )

  // Listens on the map only. In a dialog over the page, Escape closes that dialog.
  useEffect(() => {
    const listening = new AbortController()
    map?.getDiv().addEventListener('keydown', (event) => handleKey(event), { signal: listening.signal })
    return () => listening.abort()
  }, [map])
}
