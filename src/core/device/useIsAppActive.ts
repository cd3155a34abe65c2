import { App } from '@capacitor/app'
import { useEffect, useState } from 'react'

/** Whether the app itself is in front, rather than another app, another browser tab or the phone's lock screen. */
export function useIsAppActive(): boolean {
  const [isActive, setIsActive] = useState(() => !document.hidden)
  useEffect(() => {
    const listening = App.addListener('appStateChange', (state) => setIsActive(state.isActive))
    return () => {
      listening.then((listener) => listener.remove())
    }
  }, [])
  return isActive
}
