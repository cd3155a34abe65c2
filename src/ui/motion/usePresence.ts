import { useEffect, useState } from 'react'

/** Whether something has to be in the page: while it is open, and for the given time after, to take its leave. */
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
