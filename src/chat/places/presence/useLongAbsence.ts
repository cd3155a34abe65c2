import { App } from '@capacitor/app'
import { useEffect, useEffectEvent } from 'react'
import { TimeMs } from '@/core/time/TimeMs'

const LONG_ABSENCE_MS = 10.5 * TimeMs.MINUTE

/** Calls back when somebody returns to the app after more than ten minutes. By then, they are usually elsewhere. */
export function useLongAbsence(onReturn: () => void): void {
  const comeBack = useEffectEvent(onReturn)
  useEffect(() => {
    let leftAt = Infinity
    const listening = App.addListener('appStateChange', ({ isActive }) => {
      if (isActive && Date.now() - leftAt >= LONG_ABSENCE_MS) comeBack()
      leftAt = isActive ? Infinity : Date.now()
    })
    return () => {
      listening.then((listener) => listener.remove())
    }
  }, [])
}
