import { useEffect, useState } from 'react'

/** Whether to keep something mounted: while it is open, and then for `leaveMs`, for its closing animation. */
export function usePresence(isOpen: boolean, leaveMs: number): boolean {
  const [isPresent, setIsPresent] = useState(isOpen)
  if (isOpen && !isPresent) setIsPresent(true)

  useEffect(() => {
    if (isOpen) return
    const timer = setTimeout(() => setIsPresent(false), leaveMs)
    return () => clearTimeout(timer)
  }, [isOpen, leaveMs])

  return isOpen || isPresent
}
