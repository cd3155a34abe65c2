import { useEffect, useEffectEvent, useRef } from 'react'

/** Calls `onReturn` each time that something comes back to the front, but not if it is in front from the start. */
export function useOnReturn(isInFront: boolean, onReturn: () => void): void {
  const wasInFront = useRef(isInFront)
  const comeBack = useEffectEvent(onReturn)
  useEffect(() => {
    if (isInFront && !wasInFront.current) comeBack()
    wasInFront.current = isInFront
  }, [isInFront])
}
