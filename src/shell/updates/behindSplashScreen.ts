import { SplashScreen } from '@capacitor/splash-screen'

/** Shows the splash screen over the app until the work has ended. A restarted app hides it by itself. */
export function behindSplashScreen(work: () => Promise<void>): Promise<void> {
  const covering = SplashScreen.show({ autoHide: false }).catch(console.error)
  // iPhones ignore the call to hide the splash screen while it is still fading in, and would then show it for ever.
  return work().finally(() => void covering.then(() => SplashScreen.hide()).catch(console.error))
}
