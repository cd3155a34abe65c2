import { useEffect, useEffectEvent } from 'react'

/** Calls back once, when it has been mounted. Put it beside lazy content to learn when that is there. */
export function OnMount({ onMount }: { onMount: () => void }) {
  const call = useEffectEvent(onMount)
  useEffect(() => void call(), [])
  return null
}
