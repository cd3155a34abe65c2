import { App } from '@capacitor/app'
import { useEffect } from 'react'
import { AppInterop } from '../../host/AppInterop'
import { actionDispatcher } from '../../host/actionDispatcher'
import { isEmbedded } from '../../host/hostBridge'
import { isStandalone } from '../../platform/platform'
import { logError } from '../../reporting/logError'
import { useNavigate } from '../useNavigate'
import { isAtStart } from './BrowserBackHandler'
import { HardwareBackRegistrar } from './HardwareBackRegistrar'
import { simulateIonBackEvent } from './simulateIonBackEvent'

/** Whether the web view's own history has an entry to go back to. A game may leave that out. */
type BackPress = { canGoBack: boolean } | undefined

const answerPress = (press: BackPress, leaveApp: () => void): void => {
  const canGoBack = press?.canGoBack && !isAtStart()
  if (!simulateIonBackEvent() && !canGoBack) leaveApp()
}

function listenToPhone(): () => void {
  const minimize = () =>
    App.minimizeApp().catch((error) => logError('back', 'minimizeApp', 'HardwareBackHandler', error))
  const listening = App.addListener('backButton', (press) => answerPress(press, minimize))
  return () => listening.then((handle) => handle.remove())
}

function listenToGame(): () => void {
  const listener = (press: BackPress) => answerPress(press, AppInterop.logout)
  actionDispatcher.on('androidBackButton', listener)
  return () => actionDispatcher.off('androidBackButton', listener)
}

/**
 * Handles the phone's back button, also inside a game: it closes what is open, otherwise goes back, and leaves the app
 * from its first page. The web view may have earlier pages, but they are from before the app's last start, and perhaps
 * those of somebody who has logged out. In a browser, `BrowserBackHandler` does this.
 */
export function HardwareBackHandler() {
  const navigate = useNavigate()
  useEffect(() => {
    if (isStandalone) return listenToPhone()
    if (isEmbedded) return listenToGame()
  }, [])

  const goBack = (continueToNextHandler: () => void) => {
    if (!isAtStart()) navigate(-1)
    continueToNextHandler()
  }
  return <HardwareBackRegistrar isActive priority={0} onHardwareBack={goBack} followsAddress />
}
