import { type BundleInfo, CapacitorUpdater } from '@capgo/capacitor-updater'

/** The bundle inside the phone app. The phone may list it among the downloaded ones. */
export const BUILTIN_BUNDLE_ID = 'builtin'

/** Whether the app can switch to the bundle: it is complete, and has not failed to start. */
export const isBundleUsable = ({ id, status }: BundleInfo): boolean =>
  id !== BUILTIN_BUNDLE_ID && (status === 'pending' || status === 'success')

export async function findUsableBundleByVersion(version: string): Promise<BundleInfo | undefined> {
  const { bundles } = await CapacitorUpdater.list()
  return bundles.find((bundle) => bundle.version === version && isBundleUsable(bundle))
}
