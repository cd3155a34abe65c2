import { useContext, useEffectEvent, useLayoutEffect } from 'react'
import { LayerLevelContext } from './LayerLevelContext'
import { BACK_EVENT, type BackEventDetail, type BackHandler } from './simulateIonBackEvent'

interface Props {
  isActive: boolean
  /** One of `HARDWARE_BACK_PRIORITIES`. It is only compared with others in the same layer. */
  priority: number
  onHardwareBack: BackHandler
  /** Whether the layer is open depends on the address, so a browser's own step back closes it, too. */
  followsAddress?: boolean
}

/** Lets a layer, or something in it, answer back presses while it is active. */
export function HardwareBackRegistrar({ isActive, priority, onHardwareBack, followsAddress }: Props) {
  const getLevel = useContext(LayerLevelContext)
  const register = useEffectEvent((event: Event) => {
    const level = getLevel()
    if (level === undefined) return
    const { detail } = event as CustomEvent<BackEventDetail>
    detail.register(priority, onHardwareBack, { level, followsAddress })
  })
  // Registers before anybody sees the layer. A normal effect would leave an early press to what lies below.
  useLayoutEffect(() => {
    if (!isActive) return
    const listener = (event: Event) => register(event)
    document.addEventListener(BACK_EVENT, listener)
    return () => document.removeEventListener(BACK_EVENT, listener)
  }, [isActive])
  return null
}
