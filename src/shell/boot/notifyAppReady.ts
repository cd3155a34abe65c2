import { CapacitorUpdater } from '@capgo/capacitor-updater'

/**
 * Tells the phone that the bundle works. Otherwise, it returns to the previous bundle soon after the start. If the code
 * for people who are signed in doesn't load, they would be locked out, and only that code looks for the next update.
 */
export async function notifyAppReady(): Promise<void> {
  await import('../app/SignedInApp')
  await CapacitorUpdater.notifyAppReady()
}
