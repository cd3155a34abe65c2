import { useEffect, useEffectEvent, useRef } from 'react'

/** Calls back each time that something comes to the front. What begins there has not come back. */
export function useOnReturn(isInFront: boolean, onReturn: () => void): void {
  const wasInFront = useRef(isInFront)
  const comeBack = useEffectEvent(onReturn)
  useEffect(() => {
    if (isInFront && !wasInFront.current) comeBack()
    wasInFront.current = isInFront
  }, [isInFront])
}
