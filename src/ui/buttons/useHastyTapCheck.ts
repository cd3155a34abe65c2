import { useLayoutEffect, useRef } from 'react'

const PAUSE_MS = 500

/**
 * For a button to whose place another one comes as soon as it has done its work, be it that of the next row. A hasty second
 * tap must not count there. `place` changes with that. The returned function says whether a tap is such a one.
 */
export function useHastyTapCheck(place: unknown): () => boolean {
  const changedAt = useRef(-Infinity)
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each change
  useLayoutEffect(
    () => () => {
      changedAt.current = performance.now()
    },
    [place],
  )
  return () => performance.now() - changedAt.current < PAUSE_MS
}
