import { SplashScreen } from '@capacitor/splash-screen'
import { isStandalone } from '@/core/platform/platform'
import { LiveBundles } from '../updates/LiveBundles'

/** Shows the page on the phone and tells it that the app runs. Calling it again does no harm. */
export function revealStandaloneUI(): void {
  SplashScreen.hide().catch(console.error)
  if (isStandalone) LiveBundles.notifyAppReady().catch(console.error)
}
