import { useEffect, useEffectEvent } from 'react'

/** Calls back once, when it has been mounted: the way to learn that what stands beside it has come. */
export function OnMount({ onMount }: { onMount: () => void }) {
  const call = useEffectEvent(onMount)
  useEffect(() => call(), [])
  return null
}
