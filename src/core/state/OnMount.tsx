import { useEffect, useEffectEvent } from 'react'

/** Calls `onMount` once it has mounted. Put it beside lazy content to find out when that is there. */
export function OnMount({ onMount }: { onMount: () => void }) {
  const call = useEffectEvent(onMount)
  useEffect(() => void call(), [])
  return null
}
