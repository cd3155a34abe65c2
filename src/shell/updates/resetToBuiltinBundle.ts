import { CapacitorUpdater } from '@capgo/capacitor-updater'
import { BUILTIN_BUNDLE_ID } from './downloadedBundles'
import { restart } from './restart'

/** Restarts the app with its built-in bundle, unless that one is running: the app might restart for ever. */
export async function resetToBuiltinBundle(): Promise<void> {
  try {
    const { bundle } = await CapacitorUpdater.current()
    if (bundle.id !== BUILTIN_BUNDLE_ID) await restart(CapacitorUpdater.reset())
  } catch (error) {
    console.error(error)
  }
}
