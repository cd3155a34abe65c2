import { App } from '@capacitor/app'
import { useEffect, useEffectEvent } from 'react'
import { TimeMs } from '@/core/time/TimeMs'

const LONG_ABSENCE_MS = 10.5 * TimeMs.MINUTE

/**
 * Calls back when somebody has been away from the app for more than ten minutes, and is usually elsewhere by then. If the
 * phone was asleep, that is when they return.
 */
export function useLongAbsence(onAbsence: () => void): void {
  const end = useEffectEvent(onAbsence)
  useEffect(() => {
    let leftAt = Infinity
    let timer: ReturnType<typeof setTimeout>
    const listening = App.addListener('appStateChange', ({ isActive }) => {
      clearTimeout(timer)
      if (!isActive) timer = setTimeout(() => end(), LONG_ABSENCE_MS)
      else if (Date.now() - leftAt >= LONG_ABSENCE_MS) end()
      leftAt = isActive ? Infinity : Date.now()
    })
    return () => {
      clearTimeout(timer)
      listening.then((listener) => listener.remove())
    }
  }, [])
}
