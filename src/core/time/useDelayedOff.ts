import { useEffect, useState } from 'react'

/** True while `isOn` is, and for `delayMs` after it has ended. */
export function useDelayedOff(isOn: boolean, delayMs: number): boolean {
  const [isLate, setIsLate] = useState(isOn)
  useEffect(() => {
    if (isOn) return setIsLate(true)
    const timer = setTimeout(() => setIsLate(false), delayMs)
    return () => clearTimeout(timer)
  }, [isOn, delayMs])
  return isOn || isLate
}
