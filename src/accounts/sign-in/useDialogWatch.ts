import { useCallback, useEffect, useRef } from 'react'

/**
 * Gives the function to call when something begins in a dialog. That one's answer tells at any time whether the dialog
 * has been open ever since: who has closed it no longer wants what it has asked for.
 */
export function useDialogWatch(isOpen: boolean): () => () => boolean {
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
