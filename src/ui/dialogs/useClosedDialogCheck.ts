import { useCallback, useEffect, useRef } from 'react'

/**
 * Tells requests of a dialog whether it was closed meanwhile, so that their response no longer counts. Call the
 * returned function when a request starts. It returns a check that is true as long as the dialog has stayed open.
 */
export function useClosedDialogCheck(isOpen: boolean): () => () => boolean {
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
