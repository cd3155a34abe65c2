import { CapacitorUpdater } from '@capgo/capacitor-updater'
import { AppUpdateStore } from './AppUpdateStore'
import { BUILTIN_BUNDLE_ID } from './downloadedBundles'

let offeredBundleId: string | undefined

/** Keeps a bundle for as long as the person is being asked about it. */
export const keepOfferedBundle = (id: string | undefined): void => {
  offeredBundleId = id
}

/** Deletes all downloaded bundles except the running one, the one for the next start and the one on offer. */
export async function cleanupUnusedBundles(): Promise<void> {
  try {
    const [{ bundles }, { bundle: current }] = await Promise.all([
      CapacitorUpdater.list(),
      CapacitorUpdater.current(),
    ])
    const kept = [BUILTIN_BUNDLE_ID, current.id, AppUpdateStore.getScheduledBundleId(), offeredBundleId]
    const unused = bundles.filter(({ id }) => !kept.includes(id))
    await Promise.allSettled(unused.map(({ id }) => CapacitorUpdater.delete({ id })))
  } catch (error) {
    console.error(error)
  }
}
