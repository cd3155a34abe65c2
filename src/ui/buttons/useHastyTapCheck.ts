import { useLayoutEffect, useRef } from 'react'

const PAUSE_MS = 500

/**
 * After a button has done its work, another one may move into its place, such as that of the next row. The returned
 * function says whether a tap there is a hasty second one, which must not count. `rows` is what changes at that moment,
 * such as their number.
 */
export function useHastyTapCheck(rows: unknown): () => boolean {
  const changedAt = useRef(-Infinity)
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each change
  useLayoutEffect(
    () => () => {
      changedAt.current = performance.now()
    },
    [rows],
  )
  return () => performance.now() - changedAt.current < PAUSE_MS
}
