import { SplashScreen } from '@capacitor/splash-screen'
import { whileLeaving } from '@/core/http/whileLeaving'
import { isStandalone } from '@/core/platform/platform'

/** Shows the page on the phone and reports that the app is running. Calling it again does no harm. */
export function revealStandaloneUI(): void {
  SplashScreen.hide().catch(console.error)
  if (isStandalone)
    import('./notifyAppReady')
      .then(({ notifyAppReady }) => notifyAppReady())
      .catch((error) => whileLeaving().then(() => console.error(error)))
}
