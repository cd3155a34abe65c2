import { useCallback, useEffect, useRef } from 'react'

/**
 * Tells a dialog's requests whether it was closed in the meantime, so that their responses no longer count. Call the
 * returned function when a request starts. It returns a check that is true as long as the dialog has stayed open.
 */
export function useStillOpenCheck(isOpen: boolean): () => () => boolean {
  const closings = useRef(0)
  useEffect(() => {
    if (!isOpen) return
    return () => {
      closings.current++
    }
  }, [isOpen])
  return useCallback(() => {
    const before = closings.current
    return () => closings.current === before
  }, [])
}
