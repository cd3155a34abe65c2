import { CapacitorUpdater } from '@capgo/capacitor-updater'
import { BUILTIN_BUNDLE_ID } from './downloadedBundles'
import { restart } from './restart'

/** Starts the app anew with the bundle that it came with, but for one that runs it already: that could go on for ever. */
export async function resetToBuiltinBundle(): Promise<void> {
  try {
    const { bundle } = await CapacitorUpdater.current()
    if (bundle.id !== BUILTIN_BUNDLE_ID) await restart(CapacitorUpdater.reset())
  } catch (error) {
    console.error(error)
  }
}
