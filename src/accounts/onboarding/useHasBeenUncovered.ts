import { useEffect, useState, useSyncExternalStore } from 'react'
import { layerStack } from '@/ui/layers/layerStack'
import { TRANSITION_DELAY_MS } from '@/ui/motion/springs'

/** Turns true once no dialog has covered the page for 300 ms, and then stays true. */
export function useHasBeenUncovered(): boolean {
  const isCovered = useSyncExternalStore(layerStack.subscribe, layerStack.coversPage)
  const [wasUncovered, setWasUncovered] = useState(false)
  useEffect(() => {
    if (isCovered) return
    const timer = setTimeout(() => setWasUncovered(true), TRANSITION_DELAY_MS)
    return () => clearTimeout(timer)
  }, [isCovered])
  return wasUncovered
}
