import { SplashScreen } from '@capacitor/splash-screen'
import { isStandalone } from '@/core/platform/platform'

/** Tells the phone that the bundle works. Otherwise, it returns to the previous bundle soon after the start. */
async function notifyAppReady(): Promise<void> {
  const { CapacitorUpdater } = await import('@capgo/capacitor-updater')
  await CapacitorUpdater.notifyAppReady()
}

/** Shows the page on the phone and reports that the app is running. Calling it again does no harm. */
export function revealStandaloneUI(): void {
  SplashScreen.hide().catch(console.error)
  if (isStandalone) notifyAppReady().catch(console.error)
}
