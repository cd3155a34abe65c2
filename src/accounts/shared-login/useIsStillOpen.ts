import { useCallback, useEffect, useRef } from 'react'

/** Tells at any time whether a dialog is open. Who has closed it no longer wants what it has asked for. */
export function useIsStillOpen(isOpen: boolean): () => boolean {
  const isStillOpen = useRef(false)
  useEffect(() => {
    isStillOpen.current = isOpen
    return () => {
      isStillOpen.current = false
    }
  }, [isOpen])
  return useCallback(() => isStillOpen.current, [])
}
