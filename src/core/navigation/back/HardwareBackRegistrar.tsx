import { useEffect, useEffectEvent } from 'react'
import { BACK_EVENT, type BackEventDetail, type BackHandler } from './simulateIonBackEvent'

interface Props {
  isActive: boolean
  /** One of `HARDWARE_BACK_PRIORITIES`. Of equal ones, the layer that was activated last answers. */
  priority: number
  onHardwareBack: BackHandler
}

/** Lets a layer answer back presses while it is active. */
export function HardwareBackRegistrar({ isActive, priority, onHardwareBack }: Props) {
  const register = useEffectEvent((event: Event) =>
    (event as CustomEvent<BackEventDetail>).detail.register(priority, onHardwareBack),
  )
  useEffect(() => {
    if (!isActive) return
    const listener = (event: Event) => register(event)
    document.addEventListener(BACK_EVENT, listener)
    return () => document.removeEventListener(BACK_EVENT, listener)
  }, [isActive])
  return null
}
