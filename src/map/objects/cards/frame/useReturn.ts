import { useEffect, useEffectEvent, useRef } from 'react'

/** Calls back when something is selected that was so before, but not in between. */
export function useReturn(isSelected: boolean, onReturn: () => void): void {
  const wasSelected = useRef(isSelected)
  const comeBack = useEffectEvent(onReturn)
  useEffect(() => {
    if (isSelected && !wasSelected.current) comeBack()
    wasSelected.current = isSelected
  }, [isSelected])
}
